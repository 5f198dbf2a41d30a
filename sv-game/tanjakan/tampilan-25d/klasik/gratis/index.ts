// Viewers who only follow, share or like get a small show of their own.
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { JENIS_LIKE } from '../../../../shared/tanjakan/tabel';
import { buatAcak, hitungKedalaman } from '../../../kanvas';
import { tambahTerbatas, tuakan } from '../daftar';
import type { KonteksMomen } from '../konteks';
import type { AktorGambar, Penggambar } from '../pendorong/aktor';
import type { Kumpul } from '../tugas';
import { gambarKlakson, type Klakson } from './klakson';
import { buatSuka } from './suka';
import { gambarTukang, LAMA_TIUP, type Tukang } from './tukang';

/**
 * Anchored at both ends: for any other event exec gives null, the fallback leaves team and action
 * undefined, and aksiMasuk does nothing.
 */
const EV_GRATIS = /^gratis-(maju|mundur)-(follow|share)$/;
const KLAKSON = { maks: 6, umur: 2.6, mencari: 1.4, not: 8 };
const TUKANG = { maks: 3, umur: 3.4, v: 4.4 };

export function buatAksiGratis(k: KonteksMomen) {
  const { inti, host, bunyi } = k;
  const suka = buatSuka(k);
  const acak = buatAcak(41);
  const klakson: Klakson[] = [];
  const tukang: (Tukang & { gambar(ctx: Ctx): void })[] = [];
  // Pushers that already have a horn. They stay marked after it ends, so none gets a second one.
  const ditumpangi = new WeakSet<AktorGambar>();

  function aksiMasuk(kind: string, _n: number, by = '', ev = '') {
    const [, tim, aksi] = EV_GRATIS.exec(ev) ?? [];
    const maju = tim === 'maju';
    if (aksi === 'follow') {
      bunyi('tnTelolet');
      // The horn starts without a pusher; perbarui looks for one, as it may join the queue only
      // later.
      const baru: Klakson = { tim: maju ? 'bantuan' : 'musuh', kind, by, t: 0, umur: KLAKSON.umur, a: null, not: [] };
      tambahTerbatas(klakson, baru, KLAKSON.maks);
    } else if (aksi === 'share') {
      bunyi('tnPeluit');
      const u = host.u() + (maju ? -3.4 : 3.2);
      const baru: Tukang = { maju, by, u, v: TUKANG.v, t: 0, umur: TUKANG.umur, tahap: 0 };
      // Object.assign returns baru itself, so the drawing closure sees the same t that perbarui
      // ages.
      tambahTerbatas(tukang, Object.assign(baru, { gambar: (ctx: Ctx) => gambarTukang(ctx, baru) }), TUKANG.maks);
    }
  }

  /** The latest pusher of the horn's kind that carries none yet. */
  function cariTumpangan({ kind, tim }: Klakson) {
    // The highest urut wins, which gives the horn to the newest match rather than to an older one
    // of the same kind.
    let terbaru: AktorGambar | null = null;
    for (const a of inti.antre.aktor) {
      if (a.kind === kind && a.tim === tim && !ditumpangi.has(a) && (!terbaru || a.urut > terbaru.urut)) terbaru = a;
    }
    if (terbaru) ditumpangi.add(terbaru);
    return terbaru;
  }

  function perbarui(dt: number) {
    suka.perbarui(dt);
    tuakan(klakson, dt);
    for (const satu of klakson) {
      const { t, not } = satu;
      // Searches only until a pusher is found, and gives up after 1.4 s so that a late one is not
      // taken for the sender's.
      if (t < KLAKSON.mencari) satu.a ??= cariTumpangan(satu);
      // At most one note a frame and about six a second: at t = 0.5 the limit is 3, and the eighth
      // can come after 7/6 ≈ 1.17 s.
      if (t >= 0.12 && not.length < Math.min(KLAKSON.not, 6 * t)) not.push({ lahir: t, ayun: 6 * acak() });
    }
    tuakan(tukang, dt);
    for (const satu of tukang) {
      if (satu.tahap || satu.t < LAMA_TIUP) continue;
      // The stage is raised before the call sounds, so it is heard once, after the whistle.
      satu.tahap = 1;
      bunyi(satu.maju ? 'tnTerus' : 'tnMundurTerus');
    }
  }

  function gambar(ctx: Ctx, lapis: string, tambah?: Kumpul) {
    // Upright attendants go to the caller's list with their depth, to be painted in order with
    // other things; without tambah nothing is queued.
    if (lapis === 'tegak') for (const satu of tukang) tambah?.(hitungKedalaman(satu.u, satu.v), satu.gambar);
    if (lapis !== 'udara') return;
    suka.gambarBekas(ctx);
    for (const satu of klakson) gambarKlakson(ctx, satu, host);
  }

  const gambarAktor: Record<string, Penggambar> = {};
  // Every like kind shares one token drawer, looked up by the pusher's kind.
  for (const kind of JENIS_LIKE) gambarAktor[kind] = suka.gambarToken;

  return {
    aksiMasuk,
    gambarAktor,
    perbarui,
    gambar,
    bersihkan() {
      klakson.length = tukang.length = 0;
      suka.bersihkan();
    },
    keadaan: () => ({ klakson: klakson.length, tukang: tukang.map(({ maju }) => (maju ? 'maju' : 'mundur')) }),
  };
}
