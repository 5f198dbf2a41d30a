/*
 * Runs whole actions in a simulated world and checks what comes out: calls to the host, lines in
 * the log, and requests to the service. Two tables cover single steps, one for the exact host
 * calls and one for the failure messages. The later tests cover what needs several steps or more
 * state: the phone guard, waiting for an app, the overlay of a live, and serious mode. Time moves
 * only as far as a test advances it with `maju`.
 */
import { describe, expect, it } from 'vitest';
import { bukaDuniaAksi, giftUji, maju, pakaiWaktuUji } from '../../../uji/dunia-aksi';
import type { LangkahAksi } from '../../inti/model-aksi';

pakaiWaktuUji();

/**
 * p1 lies outside the forbidden zone used by the guard test. p2 lies exactly on its far corner:
 * 400 + 100 = 500 and 500 + 100 = 600.
 */
const POINTS = [
  { id: 'p1', name: 'Tombol', x: 10, y: 20 },
  { id: 'p2', name: 'Pojok', x: 500, y: 600 },
];
/**
 * Has to match the message thrown in obs.ts letter for letter, since the log lines are compared
 * whole.
 */
const OBS = 'OBS belum tersambung. Sambungkan di Akun › Sambungan › Overlay & OBS.';

type Isi = Parameters<typeof bukaDuniaAksi>[0];

/**
 * Runs one action "a" for a gift of 5 from Budi. `isi` is spread last, so a test that passes its
 * own `aksi` or `points` replaces these instead of adding to them.
 */
async function jalankan(steps: LangkahAksi[], isi: Isi = {}) {
  const dunia = await bukaDuniaAksi({ aksi: [{ id: 'a', steps }], points: POINTS, ...isi });
  dunia.antrekanAksi(dunia.aksi('a'), { e: giftUji({ repeat: 5 }), by: 'Budi', sumber: 'gift' });
  // A minute of simulated time, enough for the waits of the steps used here to end before the log
  // is read.
  await maju(60_000);
  return dunia;
}

// Each row holds a step and the full list of host calls it must cause. Many rows pin a limit or a
// default: a drag of 5 ms becomes 100, a strength of 900 becomes 255, and a click at x 0 goes to
// 0.5.
it.each<[LangkahAksi, unknown[][]]>([
  [{ t: 'hp', k: 'ketuk', point: 'p1', tahan: 90 }, [['hp.tap', 10, 20, 90]]],
  [{ t: 'hp', k: 'tombol', keys: ['A'] }, [['pc.keys', { exe: 'scrcpy' }, ['A'], 40]]],
  [
    { t: 'hp', k: 'key', keys: ['A', '', 'Enter'] },
    [
      ['hp.key', 'A', 0],
      ['hp.key', 'Enter', 0],
    ],
  ],
  [{ t: 'hp', k: 'ketik', text: '{nama}: {gift} ×{jumlah}' }, [['hp.ketik', 'Budi: Rose ×5']]],
  [{ t: 'hp', k: 'geser', dari: 'p1', ke: 'p2', ms: 99_999 }, [['hp.swipe', 10, 20, 500, 600, 10_000]]],
  [{ t: 'hp', k: 'seret', dari: 'p1', ke: 'p2', ms: 5 }, [['hp.seret', 10, 20, 500, 600, 100]]],
  [{ t: 'hp', k: 'gulir', point: 'p1' }, [['hp.gulir', 10, 20, 'bawah', 3]]],
  [{ t: 'hp', k: 'joy', dari: 'p1', ke: 'p2' }, [['hp.jari', 10, 20, 500, 600, 1500]]],
  [{ t: 'hp', k: 'reboot', jedaMenit: 0 }, [['hp.reboot', 5]]],
  [{ t: 'hp', k: 'getar', kuat: 900 }, [['hp.getar', 500, 255]]],
  [{ t: 'hp', k: 'notif', judul: 'Dari {nama}', isi: 'Halo' }, [['hp.notif', 'Dari Budi', 'Halo']]],
  [{ t: 'hp', k: 'layar', mode: 'apa' }, [['hp.layar', 'mati']]],
  [{ t: 'hp', k: 'sabotase', jenis: 'putar', nilai: 90, sec: 999 }, [['hp.sabotase', 'putar', 90, 600]]],
  [{ t: 'hp', k: 'kunci', sec: 45 }, [['hp.lock', 30]]],
  [{ t: 'hp', k: 'kunci', sec: 0 }, [['hp.lock', 5]]],
  [{ t: 'hp', k: 'app', app: 'Mobile Legends', mode: 'tutup' }, [['hp.forceStop', 'com.mobile.legends']]],
  [
    { t: 'pc', k: 'tombol', win: 'Game Saya (main.exe)', keys: ['W'], tahan: 200 },
    [['pc.keys', { title: 'Game Saya' }, ['W'], 200]],
  ],
  [{ t: 'pc', k: 'klik', win: { exe: 'a.exe' }, x: 0, y: 0.25 }, [['pc.click', { exe: 'a.exe' }, 0.5, 0.25, 'kiri']]],
])('%j asks the host for %j', async (langkah, diminta) => {
  const { log, panggilanHost } = await jalankan([langkah]);
  // The whole list is compared, so an extra call fails the row as well. Without guard settings a
  // tap therefore must not ask which app is in front.
  expect(panggilanHost()).toEqual(diminta);
  // The closing line of a run must come last.
  expect(log().at(-1)).toBe('a · Budi');
});

// Each row holds a step, its message, and sometimes changes to the world, such as a host without
// phone functions.
it.each<[LangkahAksi, string, Isi?]>([
  [{ t: 'hp', k: 'ketuk', point: 'x' }, 'Titik ketuk belum dipilih'],
  [{ t: 'hp', k: 'geser', dari: 'p1' }, 'Titik awal dan titik tujuan belum dipilih'],
  [{ t: 'hp', k: 'key', keys: [''] }, 'Tombol belum dipilih'],
  [{ t: 'hp', k: 'app', app: 'Catur' }, 'Aplikasi "Catur" belum dikenali. Pilih ulang dari daftar aplikasi HP.'],
  [{ t: 'hp', k: 'nav' }, 'Aksi HP & PC hanya jalan di aplikasi desktop Sorvani', { tanpa: ['izin', 'hp'] }],
  [{ t: 'obs', k: 'scene', scene: 'Utama' }, OBS],
  [
    { t: 'obs', k: 'sementara', scene: 'Utama' },
    'Scene sementara tanpa lama hanya bisa di dalam "Selama suara berbunyi"',
  ],
  [{ t: 'obs', k: 'tombol', keys: [] }, 'Tombol OBS belum dipilih'],
  [{ t: 'obs', k: 'tombol', keys: ['Ctrl+VolumeUp'] }, 'Tombol VolumeUp tidak bisa dikirim ke OBS'],
  [{ t: 'obs', k: 'tombol', keys: ['Ctrl+F5'] }, OBS],
  [{ t: 'obs', k: 'perintah', nama: 'constructor' }, 'Perintah OBS belum dipilih'],
  [{ t: 'suara', k: 'putar' }, 'Suara belum dipilih'],
  [{ t: 'suara', k: 'putar', sound: 'x' }, 'Suara yang dipilih tidak ada di daftar suara game ini'],
  [{ t: 'suara', k: 'media', media: 'x' }, 'Media yang dipilih sudah dihapus'],
  [{ t: 'game', k: 'efek' }, 'Efek game hanya saat live game Sorvani'],
])('%j fails with "%s"', async (langkah, teks, isi) => {
  const { log } = await jalankan([langkah], isi);
  // Exactly two lines: the failed step, then the normal close of the run. A failing step doesn't
  // abort its action.
  expect(log()).toEqual([`a: langkah ${langkah.t.toUpperCase()} gagal: ${teks}`, 'a · Budi']);
});

describe('the phone guard', () => {
  // Only one app is allowed and one square is forbidden, so a step can be refused for the app, for
  // the point, or for both.
  const pengaman = { hpOn: true, hpApps: ['com.roblox.client'], zones: [{ x: 400, y: 500, w: 100, h: 100 }] };
  const ketuk = (point: string): LangkahAksi => ({ t: 'hp', k: 'ketuk', point });

  it('keeps steps away from other apps and from forbidden zones, and asks the phone once for all of them', async () => {
    const { log, panggilanHost } = await jalankan([ketuk('p1'), ketuk('p2'), ketuk('p1')], {
      kontrol: { pengaman },
      host: { 'hp.foreground': () => 'com.roblox.client' },
    });
    // Three taps give one foreground query and two taps: the middle one is refused for its point,
    // and the others use the same answer about the app.
    expect(panggilanHost()).toEqual([['hp.foreground'], ['hp.tap', 10, 20, 0], ['hp.tap', 10, 20, 0]]);
    expect(log()[0]).toBe('a: langkah HP gagal: Pengaman HP: titik "Pojok" ada di zona terlarang');

    // Here the foreground answer isn't replaced, and the app in front isn't an allowed one. The
    // tap is refused after asking the phone. The restart is refused from the settings alone, so
    // neither a second query nor a force stop appears.
    const lain = await jalankan([ketuk('p1'), { t: 'hp', k: 'relog', app: 'Pou' }], { kontrol: { pengaman } });
    expect(lain.panggilanHost()).toEqual([['hp.foreground']]);
    expect(lain.log().slice(0, 2)).toEqual([
      'a: langkah HP gagal: Pengaman HP: aplikasi lain sedang terbuka di HP (tidak diizinkan), aksi HP dilewati',
      'a: langkah HP gagal: Pengaman HP: Pou tidak diizinkan, relog dilewati',
    ]);
  });
});

it('waits for an app to come to the front, but not forever', async () => {
  // Roblox never comes to the front in this world, so the 3 seconds run out.
  const buka: LangkahAksi = { t: 'hp', k: 'app', app: 'Roblox', mode: 'buka', tunggu: 3 };
  const { log, panggilanHost } = await jalankan([buka, { t: 'hp', k: 'shot' }]);
  expect(log()[0]).toBe('a: Roblox belum tampil setelah 3 dtk, langkah berikutnya tetap jalan');
  // The screenshot still being taken shows that the wait gave up without failing the action.
  expect(panggilanHost().at(-1)).toEqual(['hp.screenshot']);

  const cepat = await jalankan([{ t: 'hp', k: 'relog', app: 'Mobile Legends' }]);
  // One foreground call only: the first look already finds the app, so polling stops and no log
  // line about waiting is written.
  expect(cepat.panggilanHost().map(([apa]) => apa)).toEqual(['hp.forceStop', 'hp.openApp', 'hp.foreground']);
  expect(cepat.log()).toEqual(['a · Budi']);
});

it('shows on the overlay of the live, and a preview without one', async () => {
  const steps: LangkahAksi[] = [
    { t: 'suara', k: 'alert', text: 'Makasih {nama}' },
    { t: 'suara', k: 'media', media: 'm1', lama: 2, teks: '{gift}' },
    { t: 'game', k: 'efek', tier: 2 },
  ];
  const media = [{ id: 'm1', file: 'a.png', nama: 'Kucing' }];
  const tanpa = await jalankan(steps, { keadaan: { media } });
  // Without a live the alert and the media step only show previews, so nothing is sent.
  expect(tanpa.permintaan).toEqual([]);
  // One line for the game effect, which needs a live, and one for the close of the run.
  expect(tanpa.log()).toHaveLength(2);

  // The slash in the id makes sure it is encoded in the path: "s/1" must arrive as "s%2F1".
  const session = { id: 's/1', gameCode: 'tanjakan' };
  const dunia = await bukaDuniaAksi({ aksi: [{ id: 'a', steps }], keadaan: { media, session } });
  (await import('../../inti/api/token')).simpanToken({ access: 'a', refresh: 'r' });
  const e = giftUji();
  dunia.antrekanAksi(dunia.aksi('a'), { e, by: 'Budi', sumber: 'gift' });
  // The media step holds the action for its 2 seconds before the game effect is sent, so less time
  // than that would miss the last request.
  await maju(5000);
  const kiriman = dunia.permintaan
    .filter(({ apa }) => apa.includes('/v1/sessions/'))
    .map(({ apa, body }) => [apa, body]);
  // Checks the order of the steps as well as their bodies. The alert has no length of its own and
  // gets 4 seconds. Media fields that the step leaves unset needn't be listed, as `toEqual`
  // ignores undefined ones.
  expect(kiriman).toEqual([
    ['POST /v1/sessions/s%2F1/alert', { text: 'Makasih Budi', sec: 4 }],
    ['POST /v1/sessions/s%2F1/media', { media: 'm1', lama: 2, teks: 'Rose' }],
    ['POST /v1/sessions/s%2F1/game-effect', { tier: 2, user: e.user }],
  ]);
});

it('lets an action hold the others back, and keeps running itself', async () => {
  const { ambilKeadaan, bayar, log } = await bukaDuniaAksi({
    aksi: [
      { id: 'a', steps: [{ t: 'umum', k: 'tunggu', sec: 5 }] },
      {
        id: 'serius',
        steps: [
          { t: 'kontrol', k: 'serius' },
          { t: 'kontrol', k: 'serius' },
          { t: 'kontrol', k: 'skip' },
        ],
      },
    ],
  });
  // "a" has to start first, so that it is inside its 5-second wait when "serius" runs.
  bayar('a');
  bayar('serius');
  // One second is shorter than that wait, so "a" can only have ended through the skip.
  await maju(1000);
  expect(ambilKeadaan().serius).toMatchObject({ by: 'Budi', host: false });
  // The second serious step is refused with a log line and the action goes on. The skip then stops
  // "a" but not the action that issued it, which closes normally at the end.
  expect(log()).toEqual([
    'MODE SERIUS menyala oleh Budi · 1 aksi dijeda · antrean dibekukan',
    'serius: Mode serius sudah menyala',
    'Skip oleh aksi serius: a dihentikan',
    'a · Budi · dihentikan Skip',
    'serius · Budi',
  ]);
});
