import type { Page } from 'playwright-core';
import type { AksiKustom } from '../sv-ui/inti/model-aksi';
import type { PanggilanHost } from '../sv-ui/pc/host/desktop-tiruan';

// The action engine in a page of the sources, in a live, on a desktop host that writes down every call.

export async function nyalakanMesinAksi(hal: Page, actions: AksiKustom[]): Promise<void> {
  await hal.route('**/v1/**', (jalur) => jalur.fulfill({ json: {} }));
  await hal.evaluate(async (daftar) => {
    // The addresses by which the modules import each other: by others the store would be a second store.
    const impor = (jalur: string) => import(jalur);
    const { buatDesktopTiruan } = await impor('/pc/host/desktop-tiruan.ts');
    const { sv, panggilan } = buatDesktopTiruan({
      // The one-time approval of what exists is still to come.
      'izin.status': () => ({ aksi: [], mentah: [], migrasi: false, jendela: [], hp: [] }),
    });
    const catat = (apa: string, ...isi: unknown[]) => panggilan.push({ apa, isi, at: performance.now() });
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      catat('bunyi');
      this.addEventListener('ended', () => catat('bunyi habis'), { capture: true });
      return play.call(this);
    };
    const { fetch } = globalThis;
    globalThis.fetch = (alamat, opsi) => {
      if (opsi?.body) catat('layanan', new URL(String(alamat)).pathname, JSON.parse(String(opsi.body)));
      return fetch(alamat, opsi);
    };
    Object.assign(globalThis, { sv, panggilan });

    const { ambilKeadaan, ubahKeadaan } = await impor('/inti/toko/index.ts');
    (await impor('/inti/api/token.ts')).simpanToken({ access: 'a', refresh: 'r' });
    (await impor('/aksi/mulai.ts')).mulaiAksi();
    const dok = (data: object) => ({ state: 'siap', data: { v: 1, ...data } });
    ubahKeadaan({
      session: { id: 's1', gameCode: 'tanjakan' },
      live: { on: true, startedAt: Date.now(), game: 'tanjakan' },
      docs: {
        aksi: dok({ actions: daftar, points: [{ id: 'p', name: 'Tombol', x: 12, y: 34 }] }),
        kontrol: dok({ pengaman: {}, live: {} }),
        suara: dok({ sounds: [{ id: 'lagu', name: 'Lagu', path: 'lagu-sepuluh.mp3' }] }),
      },
    });
    while (!ambilKeadaan().izinAksi) await new Promise((lanjut) => setTimeout(lanjut, 20));
  }, actions);
}

/** Sends a gift as the service does, and waits until all that it started is done; the host's calls with their times. */
export const kirimGiftAksi = (hal: Page, gift: object) =>
  hal.evaluate(async (isi) => {
    const impor = (jalur: string) => import(jalur);
    const { ambilKeadaan } = await impor('/inti/toko/index.ts');
    const { urusPesanSoket } = await impor('/sambungan/soket/urus-pesan.ts');
    const { panggilan } = globalThis as unknown as { panggilan: PanggilanHost[] };
    panggilan.length = 0;
    const mulai = performance.now();
    let [lalu, terlama, detak] = [mulai, 0, 0];
    const jam = setInterval(() => {
      const kini = performance.now();
      terlama = Math.max(terlama, kini - lalu);
      lalu = kini;
      detak++;
    }, 20);
    const user = { id: 'u1', name: 'Budi' };
    urusPesanSoket({ t: 'ev', seq: 1, e: { t: 'gift', repeat: 1, run: 1, user, ...isi } });
    while (ambilKeadaan().queue.length) await new Promise((lanjut) => setTimeout(lanjut, 50));
    clearInterval(jam);
    return {
      panggilan: panggilan.map(({ apa, isi: argumen, at }) => ({ apa, isi: argumen, at: at - mulai })),
      log: ambilKeadaan().aksiLog.map(({ text }: { text: string }) => text),
      /** ms between two ticks of the page's own clock at worst, and how many ticks there were. */
      terlama,
      detak,
      lama: performance.now() - mulai,
    };
  }, gift);

/** An action that runs 44,999 times for the gift below. */
export const AKSI_BERULANG: AksiKustom = {
  id: 'a',
  name: 'a',
  on: true,
  tangga: 't1',
  jalan: 'langsung',
  steps: [{ t: 'hp', k: 'nav' }],
};
export const GIFT_BERULANG = { gift: 'TikTok Universe', giftId: 'universe', unit: 44_999, koin: 44_999 };
