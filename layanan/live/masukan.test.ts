/*
 * Checks what `bersihkanEvent` makes of a viewer's name and comment: a name that shows nothing
 * gives way to the handle, piled-up marks are cut, and real scripts and emoji stay whole.
 */
import { expect, it } from 'vitest';
import { bersihkanEvent } from './masukan';

const TANDA = '\u0301';

// Joiners neither end a run of marks nor count in it: of 27 pairs, four marks and all 27 joiners
// stay.
it.each([
  ['an invisible name', '\u3164', 'budi.88'],
  ['one of several blanks', '\u2800 \u200b\u00a0\u115f', 'budi.88'],
  ['a letter with a column of marks', `B${TANDA.repeat(27)}udi`, `B${TANDA.repeat(4)}udi`],
  [
    'marks with joiners between them',
    `B${`${TANDA}\u200d`.repeat(27)}udi`,
    `B${`${TANDA}\u200d`.repeat(4)}${'\u200d'.repeat(23)}udi`,
  ],
  ['a Burmese name', 'ကျော်မျိုး', 'ကျော်မျိုး'],
  ['a Burmese word with four marks on a letter', 'ညှို့', 'ညှို့'],
  ['emoji of many parts', '👩🏽‍❤️‍👨🏽🏴󠁧󠁢󠁥󠁮󠁧󠁿', '👩🏽‍❤️‍👨🏽🏴󠁧󠁢󠁥󠁮󠁧󠁿'],
])('reads %s', (_, name, hasil) => {
  const e = bersihkanEvent({ t: 'chat', text: name, user: { id: 'b', handle: 'budi.88', name } });
  expect(e?.user?.name).toBe(hasil);
  // Only a name falls back to the handle, so those rows say nothing about the text.
  if (hasil !== 'budi.88') expect(e?.text).toBe(hasil);
});

it('calls a viewer "Penonton" who has neither a name that shows nor a handle', () => {
  expect(bersihkanEvent({ t: 'like', user: { id: 'b', name: '\u3164' } })?.user?.name).toBe('Penonton');
});
