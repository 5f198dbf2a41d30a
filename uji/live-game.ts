import { onTestFinished, vi } from 'vitest';
import type { Rekam } from '../sv-game/shared/bersih/saring';
import { buatKlien, type Pesan } from './klien';
import { layananSementara } from './layanan-sementara';

/** Events of the viewer Sari; `lain` replaces fields, such as `user`. */
const dariSari = (isi: Rekam, lain: Rekam = {}): Rekam => ({ user: { id: 'sari', name: 'Sari' }, ...isi, ...lain });
export const ACARA = {
  /** Without `unit` it costs what the gift list says. */
  gift: (gift: string, lain?: Rekam) => dariSari({ t: 'gift', gift, repeat: 1, end: true }, lain),
  chat: (text: string, lain?: Rekam) => dariSari({ t: 'chat', text }, lain),
  like: (count: number, lain?: Rekam) => dariSari({ t: 'like', count }, lain),
  donasi: (rp: number, text = '') => dariSari({ t: 'donasi', rp, text }),
  follow: dariSari({ t: 'follow' }),
  share: dariSari({ t: 'share' }),
};

/** An action in one line: "maju1 ×3 koin=1 rose". */
function ringkasAksi({ kind, n, ev, ...lain }: Pesan) {
  const medan = ['km', 'koin', 'kg', 'besar'].flatMap((nama) => (nama in lain ? `${nama}=${lain[nama]}` : []));
  return [kind, `×${n}`, ...medan, ev].join(' ').trim();
}

/**
 * A live of a game on a service of its own, with one game window and a clock that stands still, for tests of the game's
 * rules. `ubah` changes the default settings document before the live starts.
 */
export async function bukaLiveGame<S>(game: string, ubah?: (setelan: S) => void) {
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  onTestFinished(() => void vi.useRealTimers());
  const { asal } = await layananSementara();
  const klien = await buatKlien(asal);
  let nomor = 0;

  async function ubahSetelan(ubah: (setelan: S) => void) {
    const { settings } = (await klien.panggil('GET', `/v1/games/${game}/settings`)).isi;
    ubah(settings);
    await klien.panggil('PUT', `/v1/games/${game}/settings`, { settings });
  }

  if (ubah) await ubahSetelan(ubah);
  const { sesi, tiket } = await klien.mulaiLive(game);
  const jendela = klien.game(tiket);
  await jendela.tunggu((p) => p.t === 'tn_hud_minta');

  /** What the window gets because of these events. */
  async function kirim(...events: Rekam[]): Promise<Pesan[]> {
    const dari = jendela.pesan.length;
    await klien.acara(...events.map((e) => ({ ...e, msgId: `m${++nomor}` })));
    // A command takes the same road, so everything has come when it has.
    await klien.panggil('POST', `/v1/games/${game}/win`, { aksi: 'reset' });
    await jendela.tunggu((p) => p.t === 'tn_cmd' && jendela.pesan.indexOf(p) >= dari);
    return jendela.pesan.slice(dari, -1);
  }

  return {
    klien,
    sesi,
    tiket,
    jendela,
    kirim,
    ubahSetelan,
    aksi: async (...events: Rekam[]) => (await kirim(...events)).filter(({ t }) => t === 'tn_aksi').map(ringkasAksi),
    /** Moves the clock. */
    tunggu: (detik: number) => void vi.advanceTimersByTime(detik * 1000),
    async akhiriRonde(hasil: Rekam) {
      const dari = jendela.pesan.length;
      jendela.kirim({ t: 'tn_hasil', ...hasil });
      await jendela.tunggu((p) => p.t === 'tn_podium' && jendela.pesan.indexOf(p) >= dari);
    },
  };
}
