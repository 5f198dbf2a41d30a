import { WebSocket } from 'ws';
import type { PesanGame, PesanKontrol } from '../sv-game/shared/live/pesan';

const EVENT_PER_KIRIMAN = 200;

export type Pesan = Record<string, unknown> & { t: PesanGame['t'] | PesanKontrol['t'] };

export interface SoketUji {
  pesan: Pesan[];
  kirim(isi: Record<string, unknown>): void;
  /** The first message, from now or earlier, that the test accepts. */
  tunggu(uji: (pesan: Pesan) => boolean, ms?: number): Promise<Pesan>;
  tutup(): void;
  /** Resolves with the code when the connection ends. */
  selesai: Promise<number>;
}

function bukaSoket(alamat: string): SoketUji {
  const ws = new WebSocket(alamat);
  const pesan: Pesan[] = [];
  const penunggu = new Set<() => void>();
  ws.on('message', (data) => {
    pesan.push(JSON.parse(String(data)));
    for (const lihat of penunggu) lihat();
  });
  ws.on('error', () => {});
  const antre: string[] = [];
  ws.on('open', () => {
    for (const teks of antre) ws.send(teks);
  });
  return {
    pesan,
    kirim(isi) {
      const teks = JSON.stringify(isi);
      if (ws.readyState === ws.OPEN) ws.send(teks);
      else antre.push(teks);
    },
    tunggu: (uji, ms = 15_000) =>
      new Promise((jawab, gagal) => {
        const batas = setTimeout(() => {
          penunggu.delete(lihat);
          gagal(new Error(`No such message among: ${pesan.map(({ t }) => t).join(' ')}`));
        }, ms);
        function lihat() {
          const kena = pesan.find(uji);
          if (!kena) return;
          clearTimeout(batas);
          penunggu.delete(lihat);
          jawab(kena);
        }
        penunggu.add(lihat);
        lihat();
      }),
    tutup: () => ws.terminate(),
    selesai: new Promise((jawab) => ws.on('close', jawab)),
  };
}

/** A small control app for tests of the service: signs in and calls it as the real one does. */
export async function buatKlien(asal: string, email = 'uji@contoh.id') {
  let token = '';
  let gameLive = 'tanjakan';
  let akun: string | undefined;

  async function panggil(metode: string, jalur: string, isi?: unknown) {
    const jawab = await fetch(`${asal}${jalur}`, {
      method: metode,
      headers: { ...(token && { authorization: `Bearer ${token}` }), 'content-type': 'application/json' },
      body: isi === undefined ? undefined : JSON.stringify(isi),
    });
    return { status: jawab.status, isi: await jawab.json().catch(() => ({})) };
  }

  const { isi: awal } = await panggil('POST', '/v1/auth/email/start', { email });
  const { isi: masuk } = await panggil('POST', '/v1/auth/email/verify', { email, code: awal.devCode });
  token = masuk.access;
  const soket = asal.replace(/^http/, 'ws');

  return {
    panggil,
    masuk,
    /** Links a TikTok name and starts a live, by default from the phone; the result is its id and a game ticket. */
    async mulaiLive(game = 'tanjakan', asal = 'hp') {
      gameLive = game;
      await panggil('POST', '/v1/links/tiktok', { handle: 'uji.live' });
      const { isi } = await panggil('POST', '/v1/sessions', { game, gameId: game, asal });
      const sesi: string = isi.session.id;
      const { isi: hasil } = await panggil('POST', `/v1/sessions/${sesi}/tiket`);
      return { sesi, tiket: hasil.tiket as string };
    },
    kontrol(lanjutan: Record<string, unknown> = {}) {
      const ws = bukaSoket(`${soket}/v1/ws`);
      ws.kirim({ t: 'hello', token, device: {}, fitur: ['seq', 'tt_ok'], seqSesi: '', lastEp: '', ...lanjutan });
      return ws;
    },
    /** A game window, by default of the game whose live was started last. */
    game: (tiket: string, query = '', game = gameLive) =>
      bukaSoket(`${soket}/v1/game/ws?t=${encodeURIComponent(tiket)}&game=${game}&v=2${query}`),
    /** Events of this account's live. A long backlog goes in several posts; the answer is that of the last, or of the one that failed. */
    async acara(...events: Record<string, unknown>[]) {
      akun ??= (await panggil('GET', '/v1/me')).isi.account?.id;
      for (;;) {
        const jawab = await panggil('POST', '/sim/event', {
          account: akun,
          events: events.splice(0, EVENT_PER_KIRIMAN),
        });
        if (jawab.status !== 200 || events.length === 0) return jawab;
      }
    },
  };
}
