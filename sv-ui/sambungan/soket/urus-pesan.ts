/*
 * Takes each message of the service to the code that deals with it, by its kind. urusPesanSoket
 * looks up the kind in PENANGAN; the handlers there either clean the fields and write them to the
 * store, or pass the message to the modules for events, sessions, accounts and announcements.
 * hello is the one with a strict order, since the later steps rely on the features and the hold
 * set by the earlier ones. Lists in the store are cut on each addition, so a long live does not
 * make them grow without end.
 */
import { daftar, rekamBila } from '../../../sv-game/shared/bersih/bentuk';
import { adalahRekam, ambilMilik, rapikanTeks, saringInt } from '../../../sv-game/shared/bersih/saring';
import { BARIS_FEED } from '../../../sv-game/shared/live/bersih-event';
import type { PesanKontrol, PesanKontrolMasuk } from '../../../sv-game/shared/live/pesan';
import { aturGiliran, giliran, sesiDiHp } from '../../aksi/giliran';
import { tulisLogAksi } from '../../aksi/log';
import { jalankanEventLive } from '../../aksi/masukan-live';
import { ambilKeadaan, tampilkanToast, ubahKeadaan } from '../../inti/toko';
import type { JendelaServer } from '../../inti/toko/keadaan';
import { naikkanVersiData } from '../../inti/toko/muat-data';
import { terimaDokBaru } from '../../inti/toko/simpanan';
import { terapkanAkun, terimaKabarAkun } from '../akun/catatan-akun';
import { modeCadangan } from '../cadangan';
import { kabariHostLive, terapkanSesi } from '../live/ikuti-sesi';
import { bacaJendelaServer } from '../live/jendela-game';
import {
  bersihkanRekorCombo,
  terimaWinlose,
  umumkanJuara,
  umumkanRajaBaru,
  umumkanRekorCombo,
  umumkanTarget,
} from '../live/pengumuman-live';
import { terapkanAkhirSesi } from '../live/sesi';
import {
  cekFiturLayanan,
  laporkanGameDibuka,
  pelacakUrutan,
  tandaiPerluPembaruan,
  terimaHello,
  terimaPong,
} from './index';
import { pengumpulTt } from './pengumpul-tt';
import { pulihkanRelayTt, tahanKirimUlangTt } from './relai-tiktok';
import { lanjutkanEv, lupakanEv, terimaEv, terimaEvOk, terimaPelaku } from './terima-event';
import { teksCelahEvent } from './urutan-event';

function urusHello({ me, fitur }: PesanKontrolMasuk<'hello'>): void {
  // Comes first because resending the reader's events below asks for the feature 'tt_ok'.
  terimaHello(Array.isArray(fitur) ? fitur.filter((isi) => typeof isi === 'string') : []);
  lupakanEv();
  terapkanAkun(me);
  // Must precede pulihkanRelayTt, which resends at once unless the hold is already set.
  tahanSampaiSerahTerima();
  pulihkanRelayTt();
  kabariHostLive(ambilKeadaan().session, true);
  naikkanVersiData();
  laporkanGameDibuka();
  if (ambilKeadaan().jendelaServer) ubahKeadaan({ jendelaServer: null });
}

/** The fallback mode may still be handing the show back; until then the service gets none of the reader's events. */
function tahanSampaiSerahTerima(): void {
  try {
    tahanKirimUlangTt(modeCadangan.hello(), modeCadangan.tahanTt());
  } catch {
    // Without arguments this ends any earlier hold, so a failure in the fallback mode does not
    // keep the reader's events back.
    tahanKirimUlangTt();
  }
}

/**
 * Compares by content, so a message that repeats the known state does not change the store.
 */
function aturJendelaServer(jendelaServer: JendelaServer): void {
  if (JSON.stringify(jendelaServer) !== JSON.stringify(ambilKeadaan().jendelaServer)) ubahKeadaan({ jendelaServer });
}

function urusRekorCombo(pesan: Record<string, unknown>): void {
  // A test record, or one outside a live, is announced but not kept.
  if (!pesan.test && ambilKeadaan().live.on) ubahKeadaan({ rekorCombo: bersihkanRekorCombo(pesan) });
  umumkanRekorCombo(pesan);
}

const bacaBanyak = (nilai: unknown): number => saringInt(nilai, 0, 1e9, 0);

const bacaFeed = daftar(rekamBila(BARIS_FEED), 60);
/**
 * Takes the last 200 before empty lines are dropped, so fewer may remain; anything but an array
 * gives an empty list.
 */
const bacaLog = (masuk: unknown): string[] =>
  (Array.isArray(masuk) ? masuk.slice(-200) : []).map((baris) => rapikanTeks(baris, 1000)).filter(Boolean);

/**
 * Ties each kind to its own message type: a kind added to PesanKontrol does not compile until it
 * has a handler here.
 */
type Penangan = { [T in PesanKontrol['t']]: (pesan: PesanKontrolMasuk<T>) => void };

const waktuReset = ({ resetAt }: { resetAt?: unknown }) => (typeof resetAt === 'number' ? resetAt : Date.now());

const PENANGAN: Penangan = {
  hello: (pesan) => urusHello(pesan),
  me: ({ me }) => terimaKabarAkun(me),
  // After a sleep the turn may be in doubt and events may be waiting; the answer can settle that,
  // so they are tried again.
  pong() {
    terimaPong();
    lanjutkanEv();
  },
  error({ error }) {
    if (error === 'perlu_masuk') tandaiPerluPembaruan();
  },

  session: ({ session }) => terapkanSesi(session),
  ended: (pesan) => terapkanAkhirSesi(pesan),
  ev: (pesan) => terimaEv(pesan),
  // Waiting events go first, as their numbers belong to the earlier count and would be mistaken
  // for numbers of the new one.
  ev_mulai(pesan) {
    lupakanEv();
    // The service says anew for each live whose turn it is, and only to that page.
    aturGiliran(!cekFiturLayanan('pelaku'));
    pelacakUrutan.mulai(pesan);
  },
  ev_ok: (pesan) => terimaEvOk(pesan),
  pelaku: (pesan) => terimaPelaku(pesan),
  ev_celah: (pesan) => tulisLogAksi(teksCelahEvent(pesan), false),
  tt_ok: ({ upto }) => pengumpulTt.ack(upto),
  // The count is shown on every page, but only the page with the turn acts on it. Unlike ev it is
  // not kept for a later turn.
  viewers(pesan) {
    const count = bacaBanyak(pesan.count);
    ubahKeadaan({ viewers: count });
    if (!sesiDiHp() && giliran() === 'sini') jalankanEventLive({ t: 'viewers', count });
  },

  jendela_game: (pesan) => aturJendelaServer(bacaJendelaServer(pesan)),
  jendela_lama: () => ubahKeadaan({ jendelaLama: Date.now() }),
  overlays: ({ count }) => ubahKeadaan({ overlays: bacaBanyak(count) }),
  doc: (pesan) => terimaDokBaru(pesan),

  // Newest first, so the cut drops the oldest from the end; log below adds at the end and cuts
  // from the front.
  feed: ({ row }) => ubahKeadaan(({ feed }) => ({ feed: [...bacaFeed([row]), ...feed].slice(0, 60) })),
  feedAll: ({ rows }) => ubahKeadaan({ feed: bacaFeed(rows) }),
  log: ({ line }) => ubahKeadaan(({ logLines }) => ({ logLines: [...logLines, ...bacaLog([line])].slice(-200) })),
  logAll: ({ lines }) => ubahKeadaan({ logLines: bacaLog(lines) }),
  warn(pesan) {
    const text = rapikanTeks(pesan.text, 300);
    if (!text) return;
    tampilkanToast(text);
    // The cleaned text stands after the spread and so replaces the raw one.
    ubahKeadaan(({ warns }) => ({ warns: [{ ...pesan, text, at: Date.now() }, ...warns].slice(0, 20) }));
  },
  cmd_ok({ ok, pesan }) {
    const gagal = rapikanTeks(pesan, 300) || 'Perintah tidak bisa dijalankan sekarang';
    tampilkanToast(ok ? 'Perintah dijalankan' : gagal);
  },

  combo: ({ user, gift, repeat }) => ubahKeadaan({ combo: { user, gift, repeat: bacaBanyak(repeat), at: Date.now() } }),
  combo_reset: () => ubahKeadaan({ rekorCombo: null }),
  round: (pesan) => ubahKeadaan({ round: pesan }),
  board: ({ data }) => ubahKeadaan({ board: data }),
  papan_reset: (pesan) => ubahKeadaan({ papanResetAt: waktuReset(pesan) }),
  target_reset: (pesan) => ubahKeadaan({ targetResetAt: waktuReset(pesan) }),
  topdonasi_reset: (pesan) => ubahKeadaan({ topdonasiResetAt: waktuReset(pesan) }),

  juara: (pesan) => umumkanJuara(pesan),
  target: (pesan) => umumkanTarget(pesan),
  rajaBaru: (pesan) => umumkanRajaBaru(pesan),
  winlose: (pesan) => terimaWinlose(pesan),
  rekorCombo: (pesan) => urusRekorCombo(pesan),
};

/** Handles one message of the service; kinds that we do not know are ignored. */
export function urusPesanSoket(pesan: unknown): void {
  if (!adalahRekam(pesan)) return;
  // Finds only the table's own keys, so a kind such as 'constructor' yields nothing and is
  // ignored.
  const tangani = ambilMilik(PENANGAN as Record<string, (pesan: never) => void>, pesan.t);
  tangani?.(pesan as never);
}
