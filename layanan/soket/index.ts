import type { IncomingMessage, Server } from 'node:http';
import { type RawData, type WebSocket, WebSocketServer } from 'ws';
import { keRekam, rapikanTeks, saringInt } from '../../sv-game/shared/bersih/saring';
import { catatanAkun } from '../http/akun';
import type { Layanan } from '../http/konteks';
import type { Ujung, UjungGame } from '../siaran';

const DETAK_MS = 10_000;
const HELLO_BATAS_MS = 10_000;
const PESAN_MAKS = 4 * 1024 * 1024;

function baca(data: RawData): Record<string, unknown> {
  try {
    return keRekam(JSON.parse(String(data)));
  } catch {
    return {};
  }
}

const ujungDari = (ws: WebSocket): Ujung => ({
  kirim: (teks) => {
    if (ws.readyState === ws.OPEN) ws.send(teks);
  },
  tutup: (kode, alasan) => ws.close(kode, alasan),
});

/** Drops connections whose other end went away without a word. */
function jaga(ws: WebSocket) {
  let hidup = true;
  ws.on('pong', () => {
    hidup = true;
  });
  const detak = setInterval(() => {
    if (!hidup) ws.terminate();
    hidup = false;
    ws.ping();
  }, 3 * DETAK_MS);
  ws.on('close', () => clearInterval(detak));
  ws.on('error', () => ws.terminate());
}

/** The two sockets: `/v1/ws` for the control app and `/v1/game/ws` for game and overlay pages. */
export function pasangSoket(server: Server, layanan: Layanan, asalSah: (req: IncomingMessage) => boolean) {
  const { akun, live, siaran, tiket } = layanan;
  const wss = new WebSocketServer({ noServer: true, maxPayload: PESAN_MAKS });

  function kontrol(ws: WebSocket, req: IncomingMessage) {
    const ujung = ujungDari(ws);
    const kirim = (pesan: Record<string, unknown>) => ujung.kirim(JSON.stringify(pesan));
    const asal = `http://${req.headers.host}`;
    const telat = setTimeout(() => ws.close(4001, 'tanpa hello'), HELLO_BATAS_MS);
    let id = '';

    function hello(pesan: Record<string, unknown>) {
      const siapa = akun.dariAkses(pesan.token);
      if (!siapa) {
        kirim({ t: 'error', error: 'perlu_masuk' });
        ws.close(4001, 'perlu masuk');
        return;
      }
      clearTimeout(telat);
      id = siapa.id;
      kirim({ t: 'hello', me: catatanAkun(layanan, siapa, asal), fitur: ['seq', 'tt_ok', 'aksi_stat'] });
      live.susulkan(id, ujung, pesan);
      // From here on it hears everything, so nothing can fall between what it missed and what comes.
      siaran.masukKontrol(id, ujung);
      for (const [kind, version] of layanan.setelan.versiDok(id)) kirim({ t: 'doc', kind, version });
      kirim(live.pesanJendela(id));
    }

    ws.on('message', (data) => {
      const pesan = baca(data);
      if (pesan.t === 'ping') return ujung.kirim('{"t":"pong"}');
      if (id === '') return pesan.t === 'hello' ? hello(pesan) : undefined;
      if (pesan.t === 'tt' && Array.isArray(pesan.events)) {
        if (live.berjalan(id)?.id === pesan.session) live.masuk(id, pesan.events.slice(0, 200));
        if (typeof pesan.n === 'number') kirim({ t: 'tt_ok', upto: pesan.n });
      } else if (pesan.t === 'tt_status') live.statusLokal(id, pesan);
    });
    ws.on('close', () => {
      clearTimeout(telat);
      siaran.keluarKontrol(id, ujung);
    });
  }

  function game(ws: WebSocket, url: URL) {
    const ambil = (nama: string) => url.searchParams.get(nama) ?? '';
    const isi = tiket.baca(ambil('t'));
    const berjalan = isi && live.berjalan(isi.akun);
    if (!isi || !akun.ambil(isi.akun) || (isi.sesi && berjalan?.id !== isi.sesi)) {
      ws.close(4001, 'tiket mati');
      return;
    }
    const ujung: UjungGame = {
      ...ujungDari(ws),
      ...isi,
      game: rapikanTeks(ambil('game'), 24) || 'tanjakan',
      peran: ambil('peran') === 'hud' ? 'hud' : 'game',
    };
    siaran.masukGame(ujung);
    live.bukaGame(ujung, saringInt(ambil('wseq'), 0, Number.MAX_SAFE_INTEGER, 0), ambil('wsesi'));
    const detak = setInterval(() => ujung.kirim(JSON.stringify({ t: 'hb', at: Date.now() })), DETAK_MS);
    ws.on('message', (data) => {
      if (ujung.peran === 'game') live.terimaGame(ujung, baca(data));
    });
    ws.on('close', () => {
      clearInterval(detak);
      siaran.keluarGame(ujung);
      live.tutupGame(ujung);
    });
  }

  server.on('upgrade', (req, soket, kepala) => {
    const url = new URL(req.url ?? '/', 'http://layanan');
    if (url.pathname !== '/v1/ws' && url.pathname !== '/v1/game/ws') {
      // Live reload of the development server listens on the same port.
      if (!url.pathname.startsWith('/__muat-ulang') && !url.pathname.startsWith('/game/__muat-ulang')) soket.destroy();
      return;
    }
    if (!asalSah(req)) {
      soket.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n');
      return;
    }
    wss.handleUpgrade(req, soket, kepala, (ws) => {
      jaga(ws);
      if (url.pathname === '/v1/ws') kontrol(ws, req);
      else game(ws, url);
    });
  });

  return {
    tutup() {
      for (const ws of wss.clients) ws.terminate();
      wss.close();
    },
  };
}
