/*
 * Checks the how-to-play text of the four games by pattern. Each row gives a game, its partial
 * settings or null, and what the sentences must match once joined into one string.
 */
import { expect, it } from 'vitest';
import { modulRobloxUntuk } from '../game';
import { caraMainLomba } from './cara-main';

// Rows with `^(?!.*word)` prove that a phrase is absent from the whole text. The lap row traces a
// sum: 3 laps of 240 seconds read as ±12 minutes.
it.each([
  ['lari', null, /^Komentar \*\*ikut\*\*:.*Lv2 1 koin · Lv3 5 .*Lomba ±5 menit, .* 100 pelari/],
  ['lari', { gratis: { kataIkut: ['ayo', 'gas'] } }, /\*\*ayo \/ gas\*\*.*\*\*ayo @namaRoblox\*\*/],
  ['jelajah', null, /Lari Cepat 1 · Terbang 10 · Kilat Kuning 30 koin.*1 putaran \(±8 menit\).* 100 pelari/],
  ['jelajah', { aturan: { lap: 3, lama: 240 } }, /3 putaran \(±12 menit\).* 300 pelari/],
  [
    'jelajah',
    { gratis: { ikutNama: false }, aturan: { hostSprint: false } },
    /^(?!.*(Shift|@username)).*\*\*ikut @namaRoblox\*\*/,
  ],
  ['lari', { aturan: { hostSprint: false } }, /^(?!.*Shift)/],
  ['sultanbola', { papan: { koin: [1, 5, 10, 30, 99] } }, /: Biasa 1 · Keras 5 .*Hujan Bola \(99 koin\)/],
  [
    'sultanbola',
    { gratis: { ikutNama: false, ingat: false, like: false } },
    /^(?!.*Diingat).*menulis \*\*ikut \/ join \/ gas\*\*, lalu .*Follow, share: .*\(follow 1, share 1 tendangan/,
  ],
  ['lari', { gratis: { like: false, follow: false, share: false } }, /^(?!.*dorongan kecil)/],
  ['gerobak', { gratis: { like: false, go: false } }, / Follow & share memutus pita\. /],
  [
    'gerobak',
    { gratis: { likeStud: 3, followStud: 2, go: false } },
    / Share memutus pita, like & follow mendorong gerobak\. /,
  ],
  ['gerobak', null, /pemimpin\. Penonton .*ikut \/ join \/ naik.*Gift 30 koin ke atas/],
])('tells how %s is played with %j', (game, isi, harapan) => {
  // Null skips `clean` and reaches the function as it is, so the case without a document is tested
  // too.
  expect(caraMainLomba(game, isi && modulRobloxUntuk(game).clean(isi)).join(' ')).toMatch(harapan);
});
