import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import { tanggaKoinBawaan } from '../../inti/dokumen/tangga-koin';
import { bersihkanWidgetAlert } from '../../inti/overlay/widget/alert';
import type { DataPenonton, EventLive } from '../../inti/toko/keadaan';
import {
  berikanTiketBacaan,
  bersihkanSetelanBacaan,
  buatKeadaanBacaan,
  buatPenggabungStreak,
  catatKomentarDibaca,
  cekBacaAlert,
  langkahBacaKomentar,
  putuskanBacaKomentar,
  teksBacaAlert,
} from './index';

/**
 * Every `now` in the comment tests is this number plus an offset, so expiry and pauses never
 * depend on the real clock.
 */
const KINI = 1_000_000;
/**
 * Carries no role, level or rank, so a comment passes a rule only through what a test adds. Handle
 * and name differ on purpose: the lists of names are matched against both.
 */
const rani = { id: 'u1', handle: 'Rani.Ceria', name: 'Rani' } as DataPenonton;
const komentar = (text: string, user: Partial<DataPenonton> = {}): EventLive => ({
  t: 'chat',
  text,
  user: { ...rani, ...user },
});

describe('comments', () => {
  // Each call gets a new state unless `opsi.keadaan` replaces parts of it. The mode "semua" is
  // only a default, since the row's settings are spread after it. The cleaner drops one emoji and
  // trims, enough to make a comment empty.
  const putuskan = (setelan: object, e: EventLive, opsi: { keadaan?: object; serius?: boolean } = {}) =>
    putuskanBacaKomentar(
      bersihkanSetelanBacaan({ mode: 'semua', ...setelan }),
      e,
      { ...buatKeadaanBacaan(), ...opsi.keadaan },
      { now: KINI, serius: opsi.serius, bersihkan: (teks) => teks.replace('😀', '').trim() },
    );
  const perintah = { mode: 'perintah' };
  // Passes a rule that is on by default, so a row that uses it fails for the reason it names and
  // not for want of a rule.
  const follower = { follower: true };

  // A row is reason, settings, event and options. The prefix must stand as its own word, so
  // "!ttshalo" does not count. A block wins over both moderator and VIP, and also holds for the
  // handle under `asli`. In the last row 10 of the default 30 seconds have passed, which leaves
  // 20.
  it.each<[string, object, EventLive, object?]>([
    ['baca komentar sedang mati', { mode: 'mati' }, komentar('halo')],
    ['bukan komentar', {}, { t: 'like' }],
    ['Mode serius sedang menyala', {}, komentar('halo', follower), { serius: true }],
    ['tidak diawali !tts', perintah, komentar('!ttshalo', follower)],
    ['tidak ada teks setelah !tts', perintah, komentar(' !tts ', follower)],
    ['penonton ini diblokir', { blokir: ['@RANI.ceria'], vip: ['rani'] }, komentar('halo', { mod: true })],
    [
      'penonton ini diblokir',
      { blokir: ['asli'] },
      komentar('halo', { ...follower, asli: { handle: 'Asli', name: '' } }),
    ],
    ['isinya kosong setelah dirapikan (emoji / link saja)', {}, komentar('😀', follower)],
    ['tidak cocok aturan mana pun dan belum punya tiket gift', {}, komentar('halo')],
    ['tidak cocok aturan mana pun', { tiket: { on: false } }, komentar('halo')],
    [
      'masih jeda 20 dtk sejak bacaan terakhir penonton ini',
      {},
      komentar('halo', follower),
      { keadaan: { terakhir: new Map([['u1', KINI - 10_000]]) } },
    ],
  ])('are not read: %s', (alasan, setelan, e, opsi) => {
    // An exact match, so a refusal carries nothing but its reason.
    expect(putuskan(setelan, e, opsi)).toEqual({ baca: false, alasan });
  });

  it.each<[string, object, EventLive, object]>([
    ['cocok "follower"', perintah, komentar('!TTS halo', follower), { teks: 'Rani bilang: halo', prioritas: 0 }],
    ['cocok "moderator"', {}, komentar('x', { mod: true, rank: 1 }), { kelompok: 'mod', prioritas: 2 }],
    ['cocok "top gifter #3"', {}, komentar('x', { rank: 3 }), { kelompok: 'top', prioritas: 1 }],
    ['cocok "daftar VIP"', { vip: [' @rani '], prioritas: false }, komentar('x'), { kelompok: 'lain', prioritas: 0 }],
    ['cocok "klub fans Lv ≥ 5"', { siapa: { fans: true } }, komentar('x', { fans: 5 }), { lewat: 'aturan' }],
    ['cocok "level gifter ≥ 10"', { siapa: { level: true } }, komentar('x', { lv: 10 }), { lewat: 'aturan' }],
    [
      'cocok "semua penonton"',
      { siapa: { semua: true }, format: '{komentar}, kata {nama}. {nama}!' },
      komentar('{nama}', { name: '{komentar}' }),
      { teks: '{nama}, kata {komentar}. {komentar}!' },
    ],
  ])('are read: %s', (alasan, setelan, e, isi) => {
    expect(putuskan(setelan, e)).toMatchObject({ baca: true, alasan, ...isi });
  });

  // Follows one viewer's balance. Tickets last one minute, and the pause between readings keeps
  // its default of 30 seconds.
  it('are read on tickets that gifts buy, until those expire', () => {
    const setelan = bersihkanSetelanBacaan({
      mode: 'semua',
      tiket: { koin: 2, bacaan: 1, menit: 1 },
      koinMin: 7,
      kelompok: { lain: { gaya: 'robot' } },
    });
    const keadaan = buatKeadaanBacaan();
    const gift = (koin: number): EventLive => ({ t: 'gift', user: rani, unit: 1, repeat: koin, run: koin });
    const putuskanPada = (now: number) => putuskanBacaKomentar(setelan, komentar('halo'), keadaan, { now });

    // At 2 coins a reading, 5 coins give 2 tickets and 1 coin is kept for the next gift.
    expect(berikanTiketBacaan(setelan, keadaan, gift(5), KINI)).toBe(2);
    expect(keadaan.sisa.get('u1')).toBe(1);
    // Deciding uses up nothing; the ticket goes when the reading is recorded below.
    const putusan = putuskanPada(KINI);
    expect(putusan).toMatchObject({ lewat: 'tiket', alasan: 'tiket dari gift (sisa 2)' });
    if (putusan.baca) {
      const langkah = { id: 'tts', t: 'suara', k: 'tts', text: 'Rani bilang: halo', mentah: true };
      // The group sets only a style, which is enough for the voice "khusus" with an empty `orang`.
      expect(langkahBacaKomentar(setelan, putusan)).toEqual({ ...langkah, suara: 'khusus', orang: '', gaya: 'robot' });
    }
    catatKomentarDibaca(keadaan, putusan, komentar('halo'), KINI);

    // Now the viewer has sent enough for a rule, but was read just before.
    expect(berikanTiketBacaan(setelan, keadaan, gift(1), KINI + 30_000)).toBe(1);
    // The kept coin made the previous gift worth a ticket, so this one starts again from zero and
    // gives none. The viewer has now sent 5 + 1 + 1 = 7 coins, just what `koinMin` asks.
    expect(berikanTiketBacaan(setelan, keadaan, gift(1), KINI + 30_000)).toBe(0);
    // The rule fits but the pause since the reading at KINI still runs, so a ticket is spent to
    // skip it.
    expect(putuskanPada(KINI + 1000)).toMatchObject({
      lewat: 'tiket',
      alasan: 'tiket dari gift (sisa 2), jeda dilewati',
    });
    // Recorded at 59 seconds, this reading takes the ticket that ends at 60 and leaves the one
    // that ends at 90.
    catatKomentarDibaca(keadaan, putuskanPada(KINI + 1000), komentar('halo'), KINI + 59_000);
    // The ticket that would have expired first was used.
    expect(putuskanPada(KINI + 61_000)).toMatchObject({ alasan: 'tiket dari gift (sisa 1), jeda dilewati' });
    // The pause that began at 59 seconds ended at 89. The last ticket is valid until 90, yet the
    // rule is named, so tickets are saved while a rule is enough.
    expect(putuskanPada(KINI + 89_500)).toMatchObject({ lewat: 'aturan', alasan: 'cocok "sudah kirim ≥ 7 koin"' });
  });

  it('forget the tickets of viewers who are gone', () => {
    const setelan = bersihkanSetelanBacaan({ tiket: { koin: 1, bacaan: 1, menit: 1 } });
    const keadaan = buatKeadaanBacaan();
    // Gifts come one second apart and tickets last 60 seconds. At the last gift, second 999, those
    // from seconds 940 to 999 are left; the one from 939 has just run out.
    for (let i = 0; i < 1000; i++) {
      const user = { ...rani, id: `u${i}` };
      berikanTiketBacaan(setelan, keadaan, { t: 'gift', user, unit: 1, repeat: 1, run: 1 }, KINI + 1000 * i);
    }
    expect(keadaan.tiket.size).toBe(60);
  });
});

describe('alerts', () => {
  // All share the streak "s1" unless `isi` says otherwise, so several calls make one combo.
  const rose = (repeat: number, isi: Partial<EventLive> = {}): EventLive => ({
    ...{ t: 'gift', user: rani, gift: 'Rose', unit: 1, repeat, streakId: 's1', at: 1 },
    ...isi,
  });
  const donasi = (isi: Partial<EventLive> = {}): EventLive => ({ t: 'donasi', user: rani, rp: 25_000, ...isi });
  const widget = (isi: object = {}) => bersihkanWidgetAlert({ on: true, baca: true, ...isi });
  const baca = (isi: object, e: EventLive) => teksBacaAlert(widget(isi), e, tanggaKoinBawaan);

  // A count of 1 disappears together with its "×" or "x", but stays after a plain word such as
  // "box". A larger count is spoken as "kali". A template without {nama} gets the viewer's name in
  // front, and an event without a text gives "".
  it.each<[string, object, EventLive]>([
    ['Rani mengirim Rose', {}, rose(1)],
    ['Rani mengirim Rose 5 kali', {}, rose(5)],
    ['Rose dari Rani', { gift: '{gift} ×{jumlah} dari {nama}' }, rose(1)],
    ['Rose dari Rani', { gift: '{gift} x {jumlah} dari {nama}' }, rose(1)],
    ['Rani box 1 dari Kecil', { gift: 'box {jumlah} dari {tingkat}' }, rose(1)],
    ['Rani 1.500 kali Rose, 1.500 koin, Legenda', { gift: '×{jumlah} {gift}, {koin} koin, {tingkat}' }, rose(1500)],
    ['Rani donasi Rp25.000', {}, donasi()],
    ['Rani baru saja follow. Makasih!', {}, { t: 'follow', user: rani }],
    ['', {}, { t: 'like', user: rani }],
  ])('%s', (hasil, teks, e) => {
    expect(baca({ teks }, e)).toBe(hasil);
  });

  // Tiers go by the coins of the whole combo: at 1 coin each, 9 roses miss tier 1 and 10 reach it.
  // `minTier` and `giftMin` do not hold back a share.
  it.each<[boolean, object, EventLive]>([
    [true, {}, rose(1)],
    [false, { on: false }, rose(1)],
    [false, { events: { gift: false } }, rose(1)],
    [false, { giftMin: 6 }, rose(5)],
    [false, { minTier: 1 }, rose(9)],
    [true, { minTier: 1 }, rose(10)],
    [true, { minTier: 9 }, rose(1000)],
    [false, { minTier: 2 }, donasi()],
    [false, {}, donasi({ alert: false })],
    [false, {}, donasi({ tts: true })],
    [true, { minTier: 9, giftMin: 99 }, { t: 'share' }],
    [false, {}, { t: 'like' }],
  ])('are read (%s): %j %j', (hasil, isi, e) => {
    expect(cekBacaAlert(widget(isi), e, tanggaKoinBawaan)).toBe(hasil);
  });

  describe('of a combo', () => {
    beforeEach(() => {
      vi.useFakeTimers();
    });
    afterEach(() => {
      vi.useRealTimers();
    });

    // Each event arrives 1 ms before the 6000 ms wait ends and starts it anew, so nothing is read
    // until the final millisecond. The count read is 10, although 5 came last.
    it('are read once, with the highest count', () => {
      const dibaca: unknown[] = [];
      const streak = buatPenggabungStreak({
        streakOf: ({ gift }) => (gift === 'Rose' ? true : gift === 'Singa' ? false : null),
        onBaca: ({ gift, repeat }) => dibaca.push(`${gift} ${repeat}`),
      });
      for (const jumlah of [1, 10, 5]) {
        streak.masuk(rose(jumlah, { first: jumlah === 1, run: 1 }), true);
        vi.advanceTimersByTime(5999);
      }
      expect(dibaca).toEqual([]);
      vi.advanceTimersByTime(1);
      // The streak has ended, so a late event with its id is ignored despite the higher count.
      streak.masuk(rose(11), true);
      expect(dibaca.splice(0)).toEqual(['Rose 10']);

      // Three ways to end without waiting: a closing event with `run` 0, a gift known not to come
      // in streaks, and a test event. "s5" never had an `ok` event, so it stays unread after its
      // wait too.
      streak.masuk(rose(3, { streakId: 's2', first: true, run: 3 }), true);
      streak.masuk(rose(3, { streakId: 's2', first: false, run: 0 }), true);
      streak.masuk(rose(1, { streakId: 's3', gift: 'Singa', first: true }), true);
      streak.masuk(rose(7, { streakId: 's4', src: 'uji' }), true);
      streak.masuk(rose(8, { streakId: 's5' }), false);
      expect(dibaca.splice(0)).toEqual(['Rose 3', 'Singa 1', 'Rose 7']);
      vi.advanceTimersByTime(60_000);
      expect(dibaca).toEqual([]);
    });
  });
});

describe('announcements', () => {
  /** Device speech that the test ends: every text said so far, and `selesai` for the one that is spoken. */
  function pasangSuara() {
    const diucapkan: string[] = [];
    let akhiri = () => {};
    class Ucapan {
      onend = () => {};
      constructor(readonly text: string) {}
    }
    // `cancel` writes to the same list as `speak`, which shows where in the order an interruption
    // fell.
    vi.stubGlobal('SpeechSynthesisUtterance', Ucapan);
    vi.stubGlobal('speechSynthesis', {
      getVoices: () => [{ voiceURI: 'v', name: 'V', lang: 'id-ID' }],
      speak(ucapan: Ucapan) {
        diucapkan.push(ucapan.text);
        akhiri = () => ucapan.onend();
      },
      cancel: () => diucapkan.push('(batal)'),
      resume() {},
    });
    // Ends the current text, then waits for a timer turn so the queue's pending promises can run
    // and start the next one.
    const selesai = async () => {
      akhiri();
      await new Promise((lanjut) => setTimeout(lanjut));
    };
    return { diucapkan, selesai };
  }

  // The modules are imported after the stubs are in place, so code that runs on load meets them as
  // well. The live is switched on because announcements other than tests are dropped without one.
  async function bukaLive() {
    bukaDuniaKontrol();
    const suara = pasangSuara();
    const { ubahKeadaan } = await import('../../inti/toko');
    const { antrekanUmuman, terimaEventAlert } = await import('./index');
    ubahKeadaan({ live: { on: true, startedAt: 1, game: 'tanjakan' } });
    return { ...suara, ubahKeadaan, antrekanUmuman, terimaEventAlert };
  }
  afterEach(() => {
    vi.unstubAllGlobals();
  });

  it('are spoken one by one, the newest five of those that wait', async () => {
    const { antrekanUmuman, diucapkan, selesai } = await bukaLive();
    expect(antrekanUmuman('  ')).toBe(false);
    // Number 0 is spoken at once and leaves the queue. Numbers 1 to 6 then wait, and the limit of
    // five pushes out number 1.
    for (let i = 0; i <= 6; i++) expect(antrekanUmuman(`nomor ${i}`)).toBe(true);
    for (let i = 0; i < 8; i++) await selesai();
    expect(diucapkan).toEqual([0, 2, 3, 4, 5, 6].map((i) => `nomor ${i}`));
  });

  it('fall silent in serious mode, and stay away where speech is off', async () => {
    const { antrekanUmuman, terimaEventAlert, ubahKeadaan, diucapkan, selesai } = await bukaLive();
    const suara = (tts: object) => ({
      suara: { state: 'siap' as const, data: { v: 1, sounds: [], games: { tanjakan: { tts } } } },
    });
    ubahKeadaan({ docs: suara({}), look: { widgets: { alert: { on: true, baca: true } } } });
    terimaEventAlert({ t: 'follow', user: rani });
    antrekanUmuman('menunggu');
    for (let i = 0; i < 3; i++) await selesai();
    antrekanUmuman('dipotong');
    antrekanUmuman('dibuang');
    // Gives "dipotong" time to reach speech, so that serious mode interrupts it while "dibuang"
    // still waits.
    await new Promise((lanjut) => setTimeout(lanjut));
    ubahKeadaan({ serius: { since: 1, by: '', gift: null, host: true, saat: 'jeda' } });
    expect(antrekanUmuman('ditolak')).toBe(false);
    terimaEventAlert({ t: 'follow', user: rani });
    await selesai();
    // With speech off for the game, "bisu" is accepted but not spoken; the test announcement
    // passes over that setting.
    ubahKeadaan({ serius: null, docs: suara({ aktif: false }) });
    antrekanUmuman('bisu');
    antrekanUmuman('uji', { uji: true, game: 'tanjakan' });
    await selesai();
    await selesai();
    // "dipotong" is listed because texts are noted when they start.
    expect(diucapkan).toEqual(['Rani baru saja follow. Makasih!', 'menunggu', 'dipotong', '(batal)', 'uji']);
  });
});
