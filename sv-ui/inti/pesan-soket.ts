/*
 * Takes each message from the service and passes it to the handler for its kind. A message enters
 * through urusPesanSoket, which looks up its field t in the table PENANGAN. Handlers either pass
 * the message on to another module or write it into the shared state with ubahKeadaan. The
 * greeting is the one kind that sets off a whole series of steps, and their order counts.
 */
import { adalahRekam, ambilMilik } from '../../sv-game/shared/bersih/saring';
import { tulisLogAksi } from '../aksi/log';
import { jalankanEventLive } from '../aksi/masukan-live';
import { modeCadangan } from './cadangan';
import { terimaDokBaru } from './dokumen';
import { bacaJendelaServer } from './jendela-game';
import type { JendelaServer, PesanLayanan } from './keadaan';
import { terapkanAkun } from './masuk';
import {
  bersihkanRekorCombo,
  terimaWinlose,
  umumkanJuara,
  umumkanRajaBaru,
  umumkanRekorCombo,
  umumkanTarget,
} from './pengumuman-live';
import { pengumpulTt, pulihkanRelayTt, tahanKirimUlangTt } from './relai-tiktok';
import { kabariHostLive, terapkanAkhirSesi, terapkanSesi } from './sesi';
import { laporkanGameDibuka, pelacakUrutan, tandaiPerluPembaruan, terimaHello, terimaPong } from './soket';
import { terimaEv } from './terima-event';
import { ambilKeadaan, naikkanVersiData, tampilkanToast, ubahKeadaan } from './toko';
import { sesiDiHp, teksCelahEvent } from './urutan-event';

/**
 * The account is applied before the session is read from the state and reported. The hold on the
 * reader's events is set before pulihkanRelayTt runs, so it is already in force by then.
 */
function urusHello({ me, fitur }: Extract<PesanLayanan, { t: 'hello' }>): void {
  terimaHello(Array.isArray(fitur) ? fitur.filter((isi) => typeof isi === 'string') : []);
  terapkanAkun(me);
  tahanSampaiSerahTerima();
  pulihkanRelayTt();
  kabariHostLive(ambilKeadaan().session, true);
  naikkanVersiData();
  laporkanGameDibuka();
  // A server window known from before the greeting is forgotten; the check avoids a state change
  // when there is none.
  if (ambilKeadaan().jendelaServer) ubahKeadaan({ jendelaServer: null });
}

/** The fallback mode may still be handing the show back; until then the service gets none of the reader's events. */
function tahanSampaiSerahTerima(): void {
  try {
    tahanKirimUlangTt(modeCadangan.hello(), modeCadangan.tahanTt());
  } catch {
    // An error in the fallback mode must not stop the rest of the greeting, so the call is made
    // without its answers.
    tahanKirimUlangTt();
  }
}

function aturJendelaServer(jendelaServer: JendelaServer): void {
  // The incoming object is compared by content, so a message that repeats the known window changes
  // nothing in the state.
  if (JSON.stringify(jendelaServer) !== JSON.stringify(ambilKeadaan().jendelaServer)) ubahKeadaan({ jendelaServer });
}

function urusRekorCombo(pesan: Record<string, unknown>): void {
  // A test record, or one that arrives while no live runs, is announced below but not stored.
  if (!pesan.test && ambilKeadaan().live.on) ubahKeadaan({ rekorCombo: bersihkanRekorCombo(pesan) });
  umumkanRekorCombo(pesan);
}

type Jenis = PesanLayanan['t'];
/**
 * Asks for one handler per kind, typed with that kind's own message. A kind added to PesanLayanan
 * fails to compile until the table has it.
 */
type Penangan = { [K in Jenis]: (pesan: Extract<PesanLayanan, { t: K }>) => void };

/**
 * Without a numeric resetAt the moment of arrival counts, by this device's clock.
 */
const waktuReset = ({ resetAt }: { resetAt?: unknown }) => (typeof resetAt === 'number' ? resetAt : Date.now());

const PENANGAN: Penangan = {
  hello: (pesan) => urusHello(pesan),
  me: ({ me }) => terapkanAkun(me),
  pong: () => terimaPong(),
  error({ error }) {
    // Other error codes have no effect here.
    if (error === 'perlu_masuk') tandaiPerluPembaruan();
  },

  session: ({ session }) => terapkanSesi(session),
  ended: (pesan) => terapkanAkhirSesi(pesan),
  ev: (pesan) => terimaEv(pesan),
  ev_mulai: (pesan) => pelacakUrutan.mulai(pesan),
  ev_celah: (pesan) => tulisLogAksi(teksCelahEvent(pesan), false),
  tt_ok: ({ upto }) => pengumpulTt.ack(upto),
  viewers({ count }) {
    ubahKeadaan({ viewers: count });
    // The count is stored either way, but actions are triggered from here only while sesiDiHp() is
    // false.
    if (!sesiDiHp()) jalankanEventLive({ t: 'viewers', count });
  },

  jendela_game: (pesan) => aturJendelaServer(bacaJendelaServer(pesan)),
  jendela_lama: () => ubahKeadaan({ jendelaLama: Date.now() }),
  overlays: ({ count }) => ubahKeadaan({ overlays: count }),
  doc: (pesan) => terimaDokBaru(pesan),

  // The feed has its newest row first, so the cut at 60 drops the oldest from the end.
  feed: ({ row }) => ubahKeadaan(({ feed }) => ({ feed: [row, ...feed].slice(0, 60) })),
  feedAll: ({ rows = [] }) => ubahKeadaan({ feed: rows.slice(0, 60) }),
  // The log runs the other way, newest last, so slice(-200) drops from the front: with 200 lines,
  // a new one pushes out the first.
  log: ({ line }) => ubahKeadaan(({ logLines }) => ({ logLines: [...logLines, line].slice(-200) })),
  logAll: ({ lines = [] }) => ubahKeadaan({ logLines: lines.slice(-200) }),
  warn(pesan) {
    tampilkanToast(pesan.text);
    // The local time is written after the spread and so replaces an at that the message may carry.
    ubahKeadaan(({ warns }) => ({ warns: [{ ...pesan, at: Date.now() }, ...warns].slice(0, 20) }));
  },
  cmd_ok({ ok, pesan }) {
    // An empty or non-text reason falls back to the general sentence.
    const gagal = typeof pesan === 'string' && pesan ? pesan : 'Perintah tidak bisa dijalankan sekarang';
    tampilkanToast(ok ? 'Perintah dijalankan' : gagal);
  },

  combo: ({ user, gift, repeat }) => ubahKeadaan({ combo: { user, gift, repeat, at: Date.now() } }),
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
  // The lookup loses the tie between kind and message type, hence the casts to never. Only the
  // record itself is checked here, so a handler that depends on a field's type tests it itself, as
  // hello does with fitur.
  const tangani = ambilMilik(PENANGAN as Record<string, (pesan: never) => void>, pesan.t);
  tangani?.(pesan as never);
}
