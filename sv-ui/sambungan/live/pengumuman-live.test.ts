/*
 * Runs the spoken announcements from message to voice, with fake timers and a fake speech device
 * that notes each text. `buka` prepares the live, the look and the device, and hands back the
 * store's and the announcements' functions together with `ucap`, which lets time pass and gives
 * what was said. The later tests also check what the win/lose messages leave in the store and how
 * damaged input is cleaned.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { KeadaanAplikasi, WidgetOverlay } from '../../inti/toko/keadaan';

// The timers have to be fake before `buka` runs, since `ucap` moves their clock by hand.
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

class Ucapan {
  onend?: () => void;
  constructor(readonly text: string) {}
}

/** A live whose overlay has these widgets, on a device that speaks at once. */
async function buka(widgets: Record<string, WidgetOverlay> = {}, ubahan: Partial<KeadaanAplikasi> = {}) {
  bukaDuniaKontrol();
  const diucapkan: string[] = [];
  vi.stubGlobal('SpeechSynthesisUtterance', Ucapan);
  vi.stubGlobal('speechSynthesis', {
    getVoices: () => [{ voiceURI: 'gadis', name: 'Gadis', lang: 'id-ID' }],
    speak(ucapan: Ucapan) {
      diucapkan.push(ucapan.text);
      // The end is reported after `speak` has returned, so a handler set just after the call is
      // still reached.
      queueMicrotask(() => ucapan.onend?.());
    },
  });
  // The imports follow the stubs, so that a module which looks at the speech globals while it
  // loads finds the fakes.
  const toko = await import('../../inti/toko');
  toko.ubahKeadaan({ live: { on: true, startedAt: 1, game: 'tanjakan' }, look: { widgets }, ...ubahan });
  const umum = await import('./pengumuman-live');
  // Gives the whole list so far and not just the new texts: it is the same array that `speak` adds
  // to.
  const ucap = async () => {
    await vi.advanceTimersByTimeAsync(100);
    return diucapkan;
  };
  return { ...toko, ...umum, ucap };
}

const user = { name: 'Sari', handle: 'sari.c' };
const baca = { umumBaca: true };

describe('moments that are spoken', () => {
  it('in the widget’s own words', async () => {
    const { ucap, umumkanJuara, umumkanRajaBaru, umumkanRekorCombo, umumkanTarget } = await buka({
      leaderboard: { ...baca, namaTampil: 'username', teks: { juara: 'Hore {nama}: {jumlah} {satuan} {entah}' } },
      raja: { ...baca, teks: { umum: '{nama} geser {sebelum}, {gelar} {periode} {entah}' } },
      combo: { ...baca },
      goal: { ...baca, kind: 'like', teks: { satuan: 'cinta' } },
      topdonasi: { target: baca },
    });
    umumkanJuara({ user, metric: 'like', value: 12_500 });
    umumkanRajaBaru({ user: { name: '{gelar}' }, sebelum: user, metric: 'share', periode: 'hari', ...baca });
    umumkanRekorCombo({ user, gift: 'Rose', repeat: 12 });
    await ucap();
    umumkanTarget({ kind: 'like', target: 5000 });
    umumkanTarget({ kind: 'follow', target: 10 });
    umumkanTarget({ kind: 'donasi', target: 500_000 });
    // The unknown `{entah}` stays in the leaderboard's text but is gone from the king's, which
    // drops placeholders without a value. A viewer called `{gelar}` keeps that name, as filled-in
    // values are not filled again. All six texts are here because the list grows over both `ucap`
    // calls.
    expect(await ucap()).toEqual([
      'Hore sari.c: 12.500 like {entah}',
      '{gelar} geser Sari, Raja Share hari ini',
      'Rekor baru! Sari combo 12 kali',
      'Target 5.000 cinta tercapai!',
      'Target 10 follower tercapai!',
      'Target donasi Rp500.000 tercapai!',
    ]);
  });

  it('when the widget says so, or the message where there is none', async () => {
    const { umumkanJuara, umumkanRajaBaru, umumkanRekorCombo, umumkanTarget } = await buka({ leaderboard: {} });
    // An empty widget still counts as present, so its own setting, off by default, outranks the
    // `umumBaca` of the message.
    expect(umumkanJuara({ user, ...baca })).toBe(false);
    const target = { target: 10, kind: 'follow' };
    expect([umumkanTarget(target), umumkanTarget({ ...target, ...baca })]).toEqual([false, true]);
    expect(umumkanTarget({ ...target, ...baca, test: true })).toBe(false);
    // The look has no widget for these, so the message decides, but a king without a user and a
    // combo without a repeat are still refused.
    expect([umumkanRajaBaru({ ...baca }), umumkanRajaBaru({ user, ...baca })]).toEqual([false, true]);
    expect([umumkanRekorCombo({ user, ...baca }), umumkanRekorCombo({ user, repeat: 2, ...baca })]).toEqual([
      false,
      true,
    ]);
  });
});

describe('wins and losses', () => {
  // The win/lose score (4 and 1) differs from the duel's (3 and 1), so the expected texts show
  // which of them was used.
  const state = { win: 4, lose: 1, streak: -2, vs: { kiri: 3, kanan: 1, lawan: { nama: 'Dodi' } } };
  const widget = (isi: object = {}) => ({ winlose: { on: true, hasil: baca, ...isi } });
  const me = { tiktok: { handle: '@budi' } };

  // Scores are spoken with `lawan` in place of the colon. The `2x` of the lose row matches the
  // streak of -2 without its sign, and the last row shows the widget's `host` winning over the
  // account's handle.
  it.each([
    ['win', {}, 'WIN!'],
    ['lose', { teks: { tulisLose: '{nama} {n}x {skor}' } }, 'budi 2x 4 lawan 1'],
    ['kanan', {}, 'Dodi menang!'],
    ['juara', {}, 'budi juara! 3 lawan 1'],
    ['juara', { host: 'Bang Budi' }, 'Bang Budi juara! 3 lawan 1'],
  ])('announces "%s"', async (jenis, isi, teks) => {
    const { ambilKeadaan, terimaWinlose, ucap } = await buka(widget(isi), { me });
    expect(terimaWinlose({ state, hasil: { jenis } })).toBe(true);
    expect(await ucap()).toEqual([teks]);
    expect(ambilKeadaan()).toMatchObject({ winlose: { win: 4, streak: -2 }, winloseHasil: { jenis } });
  });

  it('keeps the record although nothing may be said, and tries the widget out without a live', async () => {
    const { ambilKeadaan, terimaWinlose, ubahKeadaan, ucap } = await buka(widget(), {
      serius: { since: 1, by: '', gift: null, host: true, saat: 'jeda' },
    });
    // Serious mode stops the speech alone; the record and the host's name still reach the store.
    terimaWinlose({ state, host: 'Bang B', hasil: { jenis: 'win' } });
    expect([await ucap(), ambilKeadaan().winlose?.win, ambilKeadaan().winloseHost]).toEqual([[], 4, 'Bang B']);
    // A state that is no record and a test message are both turned down.
    for (const rusak of [{ state: 3 }, { state, test: true }]) expect(terimaWinlose(rusak)).toBe(false);
    ubahKeadaan({ serius: null, live: { on: false, startedAt: 0, game: 'royale' } });
    // A ready text in the result takes the place of the widget's template, yet its score is still
    // reworded. The list holds this one text, so the win from serious mode was not kept for later.
    terimaWinlose({ state, hasil: { jenis: 'win', teks: 'Coba 1 : 0' } });
    expect(await ucap()).toEqual(['Coba 1 lawan 0']);
  });

  it('cleans what the service sends', async () => {
    const { bersihkanOrangWinlose, bersihkanRekorCombo, bersihkanWinlose } = await buka();
    // A number is taken as a name in text form, each leading @ goes, and an avatar that is not
    // https is emptied.
    expect(bersihkanOrangWinlose({ nama: 7, handle: '@@dodi', avatar: 'http://a/b.png', id: 3 })).toEqual({
      id: '3',
      name: '7',
      handle: 'dodi',
      avatar: '',
    });
    // A picture alone does not make a person.
    expect(bersihkanOrangWinlose({ avatar: 'https://a/b.png' })).toBeNull();
    // Every second entry is empty and gets dropped, which is why the queue starts with `p1`. Of
    // the 30 people left 10 are kept, and of the 30 history rows 20.
    const orang = Array.from({ length: 60 }, (_, i) => (i % 2 ? { nama: `p${i}` } : {}));
    const bersih = bersihkanWinlose({ win: -3, vs: { antre: orang, juara: 'x' }, riwayat: Array(30).fill({ win: 1 }) });
    expect(bersih).toMatchObject({ win: 0, vs: { juara: '', lawan: null } });
    expect([bersih?.vs.antre.length, bersih?.vs.antre[0].name, bersih?.riwayat?.length]).toEqual([10, 'p1', 20]);
    // A bare string as user becomes the name, 2.6 is rounded to 3, and missing coins count as 0.
    expect(bersihkanRekorCombo({ user: 'Sari', gift: 'Rose', repeat: 2.6 })).toMatchObject({
      user: { name: 'Sari' },
      repeat: 3,
      koin: 0,
    });
    expect([bersihkanRekorCombo({ repeat: 0 }), bersihkanRekorCombo('x')]).toEqual([null, null]);
  });
});
