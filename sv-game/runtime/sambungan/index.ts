/*
 * Joins a game window to the service's socket and, where there is one, to the bridge of its host
 * page. An incoming message is tested for repeats, for actions the host has already applied and
 * for late ones to hold back; what remains goes through `antar` to the callbacks. While the
 * service is silent or gone, the host may put in actions through `lokal`. Status goes back once a
 * second with the sequence reached. Sending and local injection use `soket`, which is created
 * after them, so they may run only once it exists.
 */
import type { Rekam } from '../../shared/bersih/saring';
import type {
  HasilLokal,
  PesanDariGame,
  PesanGalat,
  PesanGameMasuk,
  PesanStatus,
  StatusGame,
} from '../../shared/live/pesan';
import { coba } from '../coba';
import { JAM_SISTEM } from '../jam';
import { type JembatanHp, jembatanAktif } from '../jembatan/jembatan-aktif';
import { ambilPenyimpanan, tulisTeks } from '../penyimpanan';
import { saringSrv } from '../tiket';
import { buatPenahanAksi } from './aksi-terlambat';
import { buatPengantar } from './antar';
import { buatInjeksi } from './injeksi';
import { buatJendelaLokal } from './jendela-lokal';
import { pasangLaporGalat } from './lapor-galat';
import { buatSoket } from './soket';
import { buatPenghitungBingkai } from './status';
import type { JamSambungan, OpsiSambungan, Sambungan } from './tipe';
import { bacaSejak, buatIdJendela, buatUrutan, KUNCI_JENDELA } from './urutan';

export * from './tipe';
export { buatIdJendela, KUNCI_JENDELA } from './urutan';

const PERIODE_MS = 1_000;
const DIAM_BOLEH_LOKAL_MS = 15_000;
const PUTUS_BOLEH_LOKAL_MS = 5_000;
const GALAT_TERTAHAN = 10;

const JAM: JamSambungan = { ...JAM_SISTEM, acak: () => Math.random() };

declare global {
  /** The host hands over what it resolved itself while the service was out of reach. */
  var __svLokal: ((kumpulan: unknown) => HasilLokal | null) | undefined;
  /** The page's error reporter is installed. */
  var __svLaporGalat: boolean | undefined;
}

/** Opens the game socket and keeps it: every action of the viewers reaches the callbacks once and in order. */
export function bukaSambungan(opsi: OpsiSambungan): Sambungan {
  // Defaults replace undefined only: a caller that passes null as `penyimpanan` keeps the link
  // without storage.
  const { token, peran = 'game', game = '', jam = JAM, penyimpanan = ambilPenyimpanan('sessionStorage') } = opsi;
  const dokumen = opsi.dokumen ?? globalThis.document;
  const jendela = opsi.jendela ?? globalThis.window;
  const bermain = peran === 'game';
  const srv = saringSrv(opsi.srv);

  function hp(): JembatanHp | undefined {
    if (!bermain) return undefined;
    const ada = typeof opsi.hp === 'function' ? opsi.hp() : (opsi.hp ?? jembatanAktif());
    return ada?.aktif ? ada : undefined;
  }
  // The answer at opening decides whether messages are reported to the bridge and changes of
  // visibility are listened for; `hp()` itself is asked anew at each use.
  const adaHp = hp() !== undefined;

  const urutan = buatUrutan(penyimpanan, game);
  const sejak = bacaSejak(penyimpanan, jam.now());
  // Drawn once, so reconnections of this page carry the same number, while `alamat` works out age
  // and sequence afresh.
  const halaman = Math.floor(jam.acak() * 1e9);
  let dibuangLokal = 0;
  let tutup = false;
  const galatTertahan: PesanGalat[] = [];

  const jendelaLokal = buatJendelaLokal(bermain ? penyimpanan : null, game, jam.now);
  const antar = buatPengantar(opsi, srv, hp);
  const penahan = buatPenahanAksi(jam, (pesan) => coba(() => antar(pesan)));
  const injeksi = buatInjeksi({
    // An open socket must have been silent for more than 15 s, a broken one gone for at least 5 s:
    // 12 s of silence on an open socket is refused, 5 s after a break is accepted.
    boleh: () => (soket.hidup ? soket.diamMs > DIAM_BOLEH_LOKAL_MS : soket.putusMs >= PUTUS_BOLEH_LOKAL_MS),
    siram: penahan.siram,
    antar,
    jendela: jendelaLokal,
  });

  function alamat() {
    const bagian = [`t=${encodeURIComponent(token)}`];
    if (!bermain) bagian.push(`peran=${peran}`);
    if (game) bagian.push(`game=${encodeURIComponent(game)}`);
    bagian.push('v=2');
    if (bermain) {
      // An age, since this device's clock need not be right.
      const umur = Math.max(0, jam.now() - sejak);
      bagian.push(`umur=${umur}`, `hal=${halaman}`, `wseq=${urutan.kini.wseq}`);
    }
    if (bermain && urutan.kini.sesi) bagian.push(`wsesi=${encodeURIComponent(urutan.kini.sesi)}`);
    // Only the front is replaced, so http becomes ws and https becomes wss.
    return `${srv.replace(/^http/, 'ws')}/v1/game/ws?${bagian.join('&')}`;
  }

  /** True when the host applied the action itself while the service was out of reach. */
  function sudahLokal({ t, umurMs }: PesanGameMasuk) {
    if (t !== 'tn_aksi') return false;
    // The age gives the moment of the action on this device's clock: received at 100,000 with an
    // age of 8,000, it is looked up at 92,000. A missing, negative or infinite age counts as 0.
    const umur = typeof umurMs === 'number' && umurMs >= 0 && Number.isFinite(umurMs) ? umurMs : 0;
    if (!jendelaLokal.mencakup(jam.now() - umur)) return false;
    dibuangLokal++;
    return true;
  }

  function terima(pesan: PesanGameMasuk) {
    if (pesan.t === 'tn_dunia') {
      // Held actions belong to the time before this message and must reach the game before
      // `urutan` starts anew.
      penahan.siram();
      urutan.mulai(pesan);
      // Not before: anybody can write a link with a ticket that the service does not take.
      if (bermain) tulisTeks(penyimpanan, KUNCI_JENDELA, buatIdJendela(game, token));
      coba(() => opsi.onSesi?.(urutan.kini.sesi));
      return;
    }
    // The order matters. A repeat is dropped before `sudahLokal` can count it, and `tahan` comes
    // last because it stores the action: it may only see what no other test has dropped.
    if (urutan.sudah(pesan.wseq) || sudahLokal(pesan) || opsi.sudah?.(pesan) || penahan.tahan(pesan)) return;
    // What was held is older than this message, so it goes out first.
    penahan.siram();
    coba(() => antar(pesan));
  }

  /** The bridge is told of the connection; its own errors are not the link's. */
  function kabari(kejadian: string, data?: Rekam) {
    try {
      hp()?.ws(kejadian, data);
    } catch {
      // The parent page will see the next event.
    }
  }

  function ringkas({ t, at, umurMs }: PesanGameMasuk): Rekam {
    const hasil: Rekam = { t: String(t).slice(0, 32) };
    if (Number.isFinite(at)) hasil.at = at;
    if (Number.isFinite(umurMs)) hasil.umurMs = umurMs;
    return hasil;
  }

  const kirim = (pesan: PesanDariGame) => soket.kirim(JSON.stringify(pesan));
  const terlihat = () => !dokumen?.hidden && hp()?.tampak !== false;

  function kirimStatus() {
    const { status } = opsi;
    if (!status) return;
    // Held actions are delivered before `status()` is read, so that its figures come after them.
    penahan.siram();
    let isi: Partial<StatusGame> & { fps?: unknown } = {};
    coba(() => {
      isi = { ...status() };
    });
    const hitungan = bingkai?.ambil() ?? 0;
    // A game's own rate is the last one that it measured, and stands still with its picture.
    const sendiri = typeof isi.fps === 'number' && Number.isFinite(isi.fps) && !dokumen?.hidden;
    // A game's 59.6 is sent as 60; without a usable rate, or in a hidden page, the counted frames
    // stand in.
    const fps = sendiri ? Math.round(Number(isi.fps)) : hitungan;
    const { wseq, sesi: wsesi } = urutan.kini;
    // The game's fields come first, so they cannot replace the kind, version or sequence of the
    // message.
    const pesan: PesanStatus = { ...isi, t: 'tn_status', v: 2, wseq, wsesi, fps };
    kirim(hp() ? { ...pesan, fps: terlihat() ? fps : null, terlihat: terlihat() } : pesan);
  }

  const bingkai = bermain ? buatPenghitungBingkai(jam.now) : null;
  const soket = buatSoket({
    alamat,
    adaSesi: () => urutan.dikenal,
    jam,
    WebSocket: opsi.WebSocket ?? globalThis.WebSocket,
    saatBuka() {
      kabari('buka');
      kirimStatus();
      // `splice` empties the list as it hands it over, so the next opening does not send the same
      // errors again.
      for (const galat of galatTertahan.splice(0)) kirim(galat);
    },
    saatPesan(pesan) {
      // Any message ends the local window, even an empty one or a heartbeat that goes no further
      // than this function.
      jendelaLokal.tutup();
      if (!pesan) return;
      if (adaHp) kabari('pesan', ringkas(pesan));
      if (pesan.t !== 'hb') terima(pesan);
    },
    saatTutup(kode) {
      kabari('tutup', { kode });
      urutan.putus();
      // Nothing may wait through the break: what arrived before it is delivered now.
      penahan.siram();
      coba(() => opsi.onMinta?.(0));
    },
  });

  const pengawas = jam.setInterval(soket.periksa, PERIODE_MS);
  const penstatus = opsi.status ? jam.setInterval(kirimStatus, PERIODE_MS) : undefined;

  function saatTampakBerubah() {
    if (!hp()) return;
    // A hidden page's timers may be slowed, so the check is made at once instead of at the next
    // tick.
    if (!soket.periksa() && soket.tersambung) kirimStatus();
    else if (terlihat()) soket.bangunkan();
  }
  if (adaHp) {
    dokumen?.addEventListener('visibilitychange', saatTampakBerubah);
    jendela?.addEventListener('sv-tampak', saatTampakBerubah);
  }

  const lokal = (kumpulan: unknown) => (tutup ? null : injeksi.lokal(kumpulan));
  if (bermain) {
    globalThis.__svLokal = lokal;
    // The flag is the page's, not the connection's: a second connection installs no second
    // reporter.
    if (jendela && !globalThis.__svLaporGalat) {
      globalThis.__svLaporGalat = true;
      pasangLaporGalat((galat) => {
        if (soket.tersambung) kirim(galat);
        else if (galatTertahan.length < GALAT_TERTAHAN) galatTertahan.push(galat);
      });
    }
  }

  return {
    get tersambung() {
      return soket.tersambung;
    },
    kirim,
    lokal,
    siram: penahan.siram,
    tutup() {
      // A second call does nothing, and from the next line on `lokal` answers null.
      if (tutup) return;
      tutup = true;
      jam.clearInterval(pengawas);
      jam.clearInterval(penstatus);
      bingkai?.berhenti();
      dokumen?.removeEventListener('visibilitychange', saatTampakBerubah);
      jendela?.removeEventListener('sv-tampak', saatTampakBerubah);
      // A newer connection may have put its own function here, which must stay.
      if (globalThis.__svLokal === lokal) globalThis.__svLokal = undefined;
      // The last held action still reaches the game before the socket closes.
      penahan.siram();
      soket.tutup();
    },
    keadaan: () => ({
      ...urutan.kini,
      dunia: urutan.dunia,
      dobel: urutan.dobel,
      digabung: penahan.digabung,
      dibuangLokal,
      ...injeksi.hitungan,
      jendelaLokal: jendelaLokal.salin(),
    }),
  };
}
