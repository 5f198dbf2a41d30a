/*
 * Runs the app's own store modules as an offline phone against a real temporary service, while a
 * plain client plays the PC. Each case names one document, the edits of both sides and the field
 * on which they collide. The phone edits while its requests fail, the PC saves, and then the
 * phone's waiting save goes out. Afterwards the document must hold both edits, with the PC's value
 * where they collide, and a toast must name the phone's lost one. The app's modules are imported
 * only after the globals have been replaced.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { adalahRekam, type Rekam } from '../sv-game/shared/bersih/saring';
import { buatKlien } from './klien';
import { layananSementara } from './layanan-sementara';
import { buatPenyimpanan } from './penyimpanan';

// The phone is offline while the PC saves the same settings; then its own changes go out.

afterEach(() => {
  vi.unstubAllGlobals();
});

/**
 * Merges deeply without changing its arguments: records are merged key by key, while other values,
 * lists too, are replaced whole. {hp: 1, a: 2} under {hp: 500} gives {hp: 500, a: 2}. A record
 * that the base lacks is built from nothing, thanks to the optional access.
 */
const timpa = (dasar: unknown, atas: Rekam): Rekam => {
  const baru = Object.entries(atas).map(([k, isi]) => [k, adalahRekam(isi) ? timpa((dasar as Rekam)?.[k], isi) : isi]);
  return { ...(dasar as Rekam), ...Object.fromEntries(baru) };
};

interface Perangkat {
  muat(): Promise<unknown>;
  ubah(isi: Rekam): void;
}

/** In each kind of settings three fields: the phone's, the PC's, and one that both change. */
interface Kasus {
  /**
   * Path that the PC reads and writes, and under which the service keeps the document that the
   * phone edits.
   */
  jalur: string;
  /** Field of the answer that holds the document. */
  dalam: 'settings' | 'data' | 'profile' | '';
  /**
   * Imports the store when called, not at the top of the file, so that it meets the fake globals
   * and the fresh modules of its own case.
   */
  hp(): Promise<Perangkat>;
  diHp: Rekam;
  diPc: Rekam;
  /**
   * End of the toast's text: the label of the colliding field and the phone's value that was not
   * taken over.
   */
  ditolak: string;
}

const KASUS: Kasus[] = [
  {
    jalur: '/v1/games/zombi/settings',
    dalam: 'settings',
    async hp() {
      const { muatSetelanGame, ubahSetelanGame } = await import('../sv-ui/setelan/toko');
      return {
        muat: () => muatSetelanGame('zombi'),
        ubah: (isi) => ubahSetelanGame((dok) => timpa(dok, isi) as unknown as typeof dok, 'zombi'),
      };
    },
    diHp: { join: { kataMaju: 'gas' }, aturan: { hp: 500 } },
    diPc: { aturan: { winTarget: 42, hp: 2000 } },
    ditolak: 'hp 500',
  },
  {
    jalur: '/v1/docs/kontrol',
    dalam: 'data',
    async hp() {
      const { muatDok, ubahDok } = await import('../sv-ui/inti/dokumen');
      return {
        muat: () => muatDok('kontrol'),
        ubah: (isi) => ubahDok('kontrol', (dok) => timpa(dok, isi) as typeof dok),
      };
    },
    diHp: { moderasi: { words: ['jelek'] }, pengaman: { maxQueue: 5 } },
    diPc: { live: { replayGiftDetik: 15 }, pengaman: { maxQueue: 7 } },
    ditolak: 'max queue 5',
  },
  {
    jalur: '/v1/overlay',
    dalam: '',
    async hp() {
      const { muatOverlay, ubahOverlay } = await import('../sv-ui/inti/overlay');
      return { muat: muatOverlay, ubah: (isi) => ubahOverlay((look) => timpa(look, isi)) };
    },
    diHp: { theme: { key: 'neon' }, obs: { simulasi: false } },
    diPc: { theme: { key: 'rpg' }, widgets: { winlose: { on: true } } },
    ditolak: 'key neon',
  },
  {
    jalur: '/v1/games/royale/settings',
    dalam: 'profile',
    async hp() {
      const { muatSetelanRoyale, ubahProfilRoyale } = await import('../sv-ui/inti/dokumen/setelan-royale');
      return {
        muat: muatSetelanRoyale,
        // This store's callback changes the profile in place, so the merged copy is assigned back
        // onto it; void drops the result of Object.assign.
        ubah: (isi) => ubahProfilRoyale((profil) => void Object.assign(profil, timpa(profil, isi))),
      };
    },
    diHp: { roblox: { royale: { maxAlive: 50 } }, view: { a: 1 } },
    diPc: { roblox: { royale: { maxAlive: 40, lama: 9 } } },
    ditolak: 'max alive 50',
  },
  {
    jalur: '/v1/games/lari/settings',
    dalam: 'settings',
    async hp() {
      const { modulLari } = await import('../sv-game/shared/roblox');
      const { dokumenRoblox } = await import('../sv-ui/setelan/roblox/dokumen');
      const { muat, ubah } = dokumenRoblox(modulLari)();
      return { muat, ubah: (isi) => ubah((dok) => modulLari.clean(timpa(dok, isi))) };
    },
    diHp: { aturan: { lobi: 40, hostBantu: 3 } },
    diPc: { aturan: { lobi: 60, lamaLomba: 420 } },
    ditolak: 'lobi 40',
  },
];

it.each(KASUS)(
  'loses no edit of two devices without a word: $jalur',
  async ({ jalur, dalam, hp, diHp, diPc, ditolak }) => {
    const { asal } = await layananSementara();
    const pc = await buatKlien(asal);
    const dokumen = async () => {
      const { isi } = await pc.panggil('GET', jalur);
      return (dalam ? isi[dalam] : isi) as Rekam;
    };
    // Reads the version immediately before the PUT and sends it along. The edit is laid over the
    // whole current document, so fields outside it go back unchanged.
    const simpanDiPc = async (isi: Rekam) => {
      const { version } = (await pc.panggil('GET', jalur)).isi;
      const baru = timpa(await dokumen(), isi);
      // The service's forms differ: royale takes its profile under "patch", others take the
      // document under its own name, and the overlay lies bare beside the version.
      const body = dalam ? { [dalam === 'profile' ? 'patch' : dalam]: baru, version } : { ...baru, version };
      expect((await pc.panggil('PUT', jalur, body)).status).toBe(200);
    };

    // Gives each case stores of its own; without it, documents and pending saves of the case
    // before would still be in memory.
    vi.resetModules();
    let putus = false;
    const { fetch: asli } = globalThis;
    // Fails as a lost network does, but for the phone alone: requests that carry the PC's access
    // token pass, so the PC can save while the phone is cut off.
    vi.stubGlobal('fetch', (alamat: string, opsi?: RequestInit) => {
      if (putus && !new Headers(opsi?.headers).get('authorization')?.endsWith(pc.masuk.access))
        throw new TypeError('putus');
      return asli(alamat, opsi);
    });
    vi.stubGlobal('sv', { exe: { server: asal } });
    vi.stubGlobal('localStorage', buatPenyimpanan());
    vi.stubGlobal('location', { hash: '', search: '', pathname: '/', origin: '' });
    // A second login, with an access token other than the PC's, which is how the fake fetch tells
    // the two apart.
    const { masuk } = await buatKlien(asal);
    (await import('../sv-ui/inti/api/token')).simpanToken(masuk);
    const { ambilKeadaan } = await import('../sv-ui/inti/toko');
    const { muat, ubah } = await hp();
    // Has to come before the cut: the phone needs a loaded document to edit and to compare with
    // later.
    await muat();

    putus = true;
    ubah(diHp);
    // Proves that the phone's edit is waiting before the PC saves, so the two really overlap.
    await vi.waitFor(() => expect(ambilKeadaan().simpanTertunda).toBe(1), 5000);
    await simpanDiPc(diPc);
    putus = false;
    await vi.waitFor(() => expect(ambilKeadaan().simpanTertunda).toBe(0), 10_000);
    // The PC's edit is laid on top because it was saved first. For zombi that is kataMaju 'gas'
    // from the phone, winTarget 42 from the PC, and hp 2000 instead of 500.
    expect(await dokumen()).toMatchObject(timpa(diHp, diPc));
    expect(
      ambilKeadaan()
        .toasts.map(({ text }) => text)
        .join(),
    ).toContain(`ulangi perubahan Anda: ${ditolak}.`);
  },
  30_000,
);
