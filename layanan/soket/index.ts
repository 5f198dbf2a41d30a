import { type IncomingMessage, type Server, STATUS_CODES } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { keRekam, rapikanTeks, saringInt } from '../../sv-game/shared/bersih/saring';
import type {
  MasukMentah,
  PesanDariGame,
  PesanDariKontrol,
  PesanHello,
  PesanKontrol,
} from '../../sv-game/shared/live/pesan';
import { aman } from '../aman';
import { catatanAkun } from '../http/akun';
import type { Layanan } from '../http/konteks';
import { bacaJson } from '../json';
import { sidik } from '../kunci';
import type { Ujung, UjungGame, UjungKontrol } from '../siaran';
import { JALUR_MUAT_ULANG } from './muat-ulang';

const DETAK_MS = 10_000;
const HELLO_BATAS_MS = 10_000;
const PESAN_MAKS = 4 * 1024 * 1024;
/** Of an unfinished message of somebody unknown: a greeting has less. */
const ASING_MAKS = 16 * 1024;
/** In which a page that was turned away reads why. */
const PAMIT_MS = 1000;
/** Bytes that may wait for a page: more than the gifts of a busy quarter of an hour, which it gets at once when it is back. */
const MENUNGGU_MAKS = 32 * 1024 * 1024;
/** The same for an overlay, which gets everything that it needs when it is back. Its address may be known to strangers. */
const MENUNGGU_OVERLAY_MAKS = 1024 * 1024;
const EVENT_PER_PESAN = 200;
/** Far more than a page keeps unacknowledged. */
const BATCH_DIINGAT = 1000;

function buatUjung(ws: WebSocket, menungguMaks = MENUNGGU_MAKS): Ujung<object> {
  /** Who reads nothing is cut off. A page that was only slow comes back and gets what it has missed. */
  function kirimTeks(teks: string) {
    if (ws.readyState !== ws.OPEN) return;
    if (ws.bufferedAmount > menungguMaks) ws.terminate();
    else ws.send(teks);
  }
  return {
    kirimTeks,
    kirim: (pesan) => kirimTeks(JSON.stringify(pesan)),
    tutup: (kode, alasan) => ws.close(kode, alasan),
  };
}

/** Hands over every readable message. One that is still sent after the service has closed the socket is not heard. */
function dengar<Pesan>(ws: WebSocket, terima: (pesan: MasukMentah<Pesan>) => void) {
  ws.on(
    'message',
    aman((data) => {
      if (ws.readyState !== ws.OPEN) return;
      const pesan = bacaJson(String(data));
      if (pesan) terima(pesan as MasukMentah<Pesan>);
      else buatUjung(ws).kirimTeks('{"t":"error","error":"json_rusak"}');
    }),
  );
}

/** Repeats something for as long as the socket lasts. */
function ulangi(ws: WebSocket, ms: number, kerja: () => void) {
  const detak = setInterval(aman(kerja), ms);
  ws.on('close', () => clearInterval(detak));
}

/** Drops connections whose other end went away without a word. */
function jaga(ws: WebSocket) {
  let hidup = true;
  ws.on('pong', () => {
    hidup = true;
  });
  ws.on('error', () => ws.terminate());
  ulangi(ws, 3 * DETAK_MS, () => {
    if (!hidup) return ws.terminate();
    hidup = false;
    ws.ping();
  });
}

/** Cuts off who fills the memory with a message that has no end; the result lets a socket send more from then on. */
function batasiAsing(ws: WebSocket, soket: Duplex) {
  let sisa = ASING_MAKS;
  const selesai = () => {
    sisa = Math.max(sisa, ASING_MAKS);
  };
  for (const kabar of ['message', 'pong'] as const) ws.on(kabar, selesai);
  soket.on('data', ({ length }: Buffer) => {
    sisa -= length;
    if (sisa < 0) ws.terminate();
  });
  return () => {
    sisa = Number.POSITIVE_INFINITY;
  };
}

/** Tells why, and doesn't wait for an answer. */
function usir(ws: WebSocket, alasan: string) {
  ws.close(4001, alasan);
  setTimeout(() => ws.terminate(), PAMIT_MS).unref();
}

function tolak(soket: Duplex, status: number) {
  soket.end(`HTTP/1.1 ${status} ${STATUS_CODES[status]}\r\nConnection: close\r\n\r\n`, () => soket.destroy());
}

/** The two sockets: `/v1/ws` for the control app and `/v1/game/ws` for game and overlay pages. */
export function pasangSoket(server: Server, layanan: Layanan, bolehMasuk: (req: IncomingMessage) => boolean) {
  const { akun, live, siaran, tiket } = layanan;
  const wss = new WebSocketServer({ noServer: true, maxPayload: PESAN_MAKS });

  const batchLalu = new WeakMap<object, Set<string>>();

  /** A reloaded page counts from 1 again, so a resent batch is known by its number and its events together. */
  function batchBaru(sesi: object, n: unknown, events: unknown[]) {
    if (typeof n !== 'number') return true;
    const lalu = batchLalu.get(sesi) ?? new Set<string>();
    const kunci = sidik(JSON.stringify([n, events]));
    if (lalu.has(kunci)) return false;
    batchLalu.set(sesi, lalu.add(kunci));
    if (lalu.size > BATCH_DIINGAT) lalu.delete(lalu.values().next().value ?? '');
    return true;
  }

  function kontrol(ws: WebSocket, req: IncomingMessage, percaya: () => void) {
    const dasar = buatUjung(ws);
    const { kirim }: Ujung<PesanKontrol> = dasar;
    const telat = setTimeout(() => usir(ws, 'tanpa hello'), HELLO_BATAS_MS);
    let ujung: UjungKontrol | undefined;

    function hello(pesan: MasukMentah<PesanHello>) {
      const token = akun.bacaAkses(pesan.token);
      const siapa = token && akun.ambil(token.akun);
      if (!siapa) {
        kirim({ t: 'error', error: 'perlu_masuk' });
        usir(ws, 'perlu masuk');
        return;
      }
      clearTimeout(telat);
      percaya();
      const asal = `http://${req.headers.host}`;
      const halaman = rapikanTeks(pesan.halaman, 40);
      const hp = keRekam(pesan.device).hp === true;
      ujung = { ...dasar, akun: siapa.id, masuk: token.masuk, asal, halaman, hp, terdengar: performance.now() };
      const me = catatanAkun(layanan, siapa, asal);
      kirim({ t: 'hello', me, fitur: ['seq', 'tt_ok', 'aksi_stat', 'pelaku'] });
      live.susulkan(siapa.id, ujung, pesan);
      // From here on it hears everything, so nothing can fall between what it missed and what comes.
      siaran.masukKontrol(ujung);
      live.tentukanPelaku(siapa.id);
      for (const [kind, version] of layanan.setelan.daftarVersi(siapa.id)) kirim({ t: 'doc', kind, version });
      kirim(live.pesanJendela(siapa.id));
    }

    dengar<PesanDariKontrol>(ws, (pesan) => {
      if (ujung) ujung.terdengar = performance.now();
      if (pesan.t === 'ping') return kirim({ t: 'pong' });
      if (!ujung) return pesan.t === 'hello' ? hello(pesan) : undefined;
      if (pesan.t === 'tt' && Array.isArray(pesan.events)) {
        const events = pesan.events.slice(0, EVENT_PER_PESAN);
        const sesi = live.berjalan(ujung.akun);
        if (sesi && sesi.id === pesan.session && batchBaru(sesi, pesan.n, events)) live.masuk(ujung.akun, events);
        if (typeof pesan.n === 'number') kirim({ t: 'tt_ok', upto: pesan.n });
      } else if (pesan.t === 'ev_ok') live.terimaEvOk(ujung, pesan);
      else if (pesan.t === 'tt_status') live.statusLokal(ujung.akun, pesan);
    });
    ws.on('close', () => {
      clearTimeout(telat);
      if (!ujung) return;
      siaran.keluarKontrol(ujung);
      live.tentukanPelaku(ujung.akun);
    });
  }

  function game(ws: WebSocket, query: URLSearchParams, percaya: () => void) {
    const ambil = (nama: string) => query.get(nama) ?? '';
    const angka = (nama: string) => saringInt(ambil(nama), 0, Number.MAX_SAFE_INTEGER, 0);
    const isi = tiket.baca(ambil('t'));
    const berjalan = isi && live.berjalan(isi.akun);
    if (!isi || !akun.ambil(isi.akun) || (isi.sesi && berjalan?.id !== isi.sesi)) {
      usir(ws, 'tiket mati');
      return;
    }
    const peran = isi.lihat || ambil('peran') === 'hud' ? 'hud' : 'game';
    const ujung: UjungGame = {
      ...buatUjung(ws, peran === 'hud' ? MENUNGGU_OVERLAY_MAKS : MENUNGGU_MAKS),
      ...isi,
      game: rapikanTeks(ambil('game'), 24) || 'tanjakan',
      peran,
      sejak: performance.timeOrigin + performance.now() - angka('umur'),
      halaman: ambil('hal'),
    };
    const lepas = aman(() => {
      siaran.keluarGame(ujung);
      live.tutupGame(ujung);
    });
    ws.on('close', lepas);
    siaran.masukGame(ujung);
    live.bukaGame(ujung, angka('wseq'), ambil('wsesi'));
    ulangi(ws, DETAK_MS, () => ujung.kirim({ t: 'hb', at: Date.now() }));
    if (ujung.peran !== 'game') return;
    percaya();
    dengar<PesanDariGame>(ws, (pesan) => live.terimaGame(ujung, pesan));
  }

  function sambut(req: IncomingMessage, soket: Duplex, kepala: Buffer) {
    // The HTTP server has let go of this connection: nobody else would hear of its reset.
    soket.on('error', () => soket.destroy());
    if (!bolehMasuk(req)) return tolak(soket, 403);
    const alamat = req.url ?? '';
    if (JALUR_MUAT_ULANG.test(alamat) && server.listenerCount('upgrade') > 1) {
      // Who takes the connection over lifts this limit.
      req.socket.setTimeout(HELLO_BATAS_MS, () => soket.destroy());
      return;
    }
    const [jalur] = alamat.split('?', 1);
    if (jalur !== '/v1/ws' && jalur !== '/v1/game/ws') return tolak(soket, 404);
    wss.handleUpgrade(req, soket, kepala, (ws) => {
      jaga(ws);
      const percaya = batasiAsing(ws, soket);
      try {
        if (jalur === '/v1/ws') kontrol(ws, req, percaya);
        else game(ws, new URLSearchParams(alamat.slice(jalur.length)), percaya);
      } catch (galat) {
        // Left open, a window that never got its opening would wait for good.
        ws.close(1011, 'kesalahan server');
        throw galat;
      }
    });
  }
  server.on('upgrade', aman(sambut));

  return {
    tutup() {
      for (const ws of wss.clients) ws.terminate();
      wss.close();
    },
  };
}
