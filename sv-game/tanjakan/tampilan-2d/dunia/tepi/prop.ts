// Every roadside prop: its picture where it has one, else its painted form.
import { ambilGambar2d, ambilReal, type Ctx, GUDANG_2D } from '../../kuas';
import { cakram, dirikan, masuk, pilih } from '../coret';
import * as alam from './alam';
import * as desa from './desa';
import * as jalanan from './jalanan';
import { berjalan } from './orang';
import * as pasar from './pasar';
import { gambarReklame } from './reklame';
import type { Coretan, PelukisProp } from './tipe';

interface OpsiReal {
  /** Its size varies a little. */
  var?: boolean;
  /** It bobs and sways like somebody walking. */
  jalan?: boolean;
  cermin?: boolean;
  /**
   * Runs after the picture is drawn, and not when the painted form takes its place. h and w are
   * the size just drawn, so an extra can be placed by fractions of the picture.
   */
  sesudah?(ctx: Ctx, x: number, y: number, skala: number, malam: boolean, h: number, w: number): void;
}

/**
 * Adapts a painting made in units of 100 a metre to a spot on screen. With skala = 60 the factor
 * is 0.6, so a post of 250 units comes out 150 high. The restore also drops any scale, cap or
 * colour the painting has left behind, which some of them rely on.
 */
const lukis =
  (coretan: Coretan): PelukisProp =>
  (ctx, x, y, skala, v, waktu, malam) => {
    masuk(ctx, x, y, 0, skala / 100);
    ctx.lineCap = 'round';
    ctx.lineJoin = 'round';
    coretan(ctx, v, waktu, malam);
    ctx.restore();
  };

/** Plants are only looked up: their zone fetches them. */
function propTumbuhan(nama: readonly string[], coretan: Coretan): PelukisProp {
  // The fallback is built once, when the table below is set up, and not in every frame.
  const cadangan = lukis(coretan);
  return (ctx, x, y, skala, v, waktu, malam) => {
    const entri = GUDANG_2D.tumbuhan?.[pilih(nama, v)];
    const gambar = ambilGambar2d(entri?.berkas);
    // Checked on each draw, so the painted plant stands in as long as the entry or its picture is
    // missing and gives way by itself once both are there.
    if (!entri || !gambar) return cadangan(ctx, x, y, skala, v, waktu, malam);
    // The height in metres times skala, varied from 0.86 up to 1.14. Multiplying v by 7 and
    // keeping the fraction separates size from the choice of plant: v = 0.5 gives 0.86 + 0.14 = 1.
    const h = entri.m * skala * (0.86 + 0.28 * ((7 * v) % 1));
    dirikan(ctx, gambar, x, y + 2, h * entri.asp, h, v > 0.5, 0.014 * Math.sin(1.3 * waktu + 20 * v));
  };
}

function propReal(nama: readonly string[], coretan: Coretan | null, opsi: OpsiReal = {}): PelukisProp {
  // With null for the painting there is no fallback, and the prop stays invisible until its
  // picture can be had; the power pole works this way.
  const cadangan = coretan && lukis(coretan);
  return (ctx, x, y, skala, v, waktu, malam) => {
    const sprite = ambilReal(pilih(nama, v));
    if (!sprite) return cadangan?.(ctx, x, y, skala, v, waktu, malam);
    const h = sprite.entri.m * skala * (opsi.var ? 0.92 + 0.16 * ((11 * v) % 1) : 1);
    const w = h * sprite.entri.asp;
    // One sine drives both movements. The sway follows its sign, while the bob uses its absolute
    // value and so lifts the figure twice per cycle, by up to 4% of its height. For props that
    // don't walk it is 0 and both vanish.
    const langkah = opsi.jalan ? Math.sin(5 * waktu + 20 * v) : 0;
    dirikan(ctx, sprite.gambar, x, y + 2 - 0.04 * h * Math.abs(langkah), w, h, opsi.cermin && v > 0.5, 0.03 * langkah);
    opsi.sesudah?.(ctx, x, y, skala, malam, h, w);
  };
}

const sinarLampu: OpsiReal['sesudah'] = (ctx, x, y, skala, malam, h, w) => {
  // The glow's place is a fraction of the picture: 0.34 of its width to the right and 0.97 of its
  // height up. That fits only an unmirrored lamp, so don't set cermin on the prop that uses this.
  if (malam) cakram(ctx, x + 0.34 * w, y - 0.97 * h, 1.4 * skala, '#FFE9A0', 0.3);
};

const kobaran = lukis(alam.api);
/**
 * The empty painting is deliberate: without a picture of the stump nothing is added, and the
 * painted flames stand alone.
 */
const tunggul = propTumbuhan(['tunggulApi'], () => {});

/**
 * The keys are the names that the zone tables pick from. A name repeated in a picture list takes
 * more of the draw: rambu lists the round sign twice among three entries. Because of satisfies,
 * each entry is checked as a painter while the exact keys are kept.
 */
export const PROP_TEPI = {
  pohon: propTumbuhan(['angsana', 'mahoni', 'trembesi', 'trembesiMuda', 'ketapang'], alam.pohon),
  kelapa: propTumbuhan(['kelapa', 'kelapaPantai'], alam.kelapa),
  sawitKecil: lukis(alam.sawitKecil),
  pisang: propTumbuhan(['pisang'], alam.pisang),
  rumpunPadi: propTumbuhan(['padi', 'rumput'], alam.rumpunPadi),
  semak: propTumbuhan(['semak', 'hibiscus'], alam.semak),
  pohonHangus: propTumbuhan(['pohonHangus', 'pohonApi', 'pohonMiring'], alam.pohonHangus),
  // The stump stands before the flames, not in their place: a forest fire has to move.
  api(ctx, x, y, skala, v, waktu, malam) {
    kobaran(ctx, x, y, skala, v, waktu, malam);
    tunggul(ctx, x, y, skala, v, waktu, malam);
  },
  batangRoboh: propTumbuhan(['batangHangus'], alam.batangRoboh),
  pagarBambu: propReal(['pagarKayu'], jalanan.pagarBambu),
  pagarBesi: propReal(['pagarKawat'], jalanan.pagarBesi),
  lampu: propReal(['lampuJalan'], jalanan.lampu, { sesudah: sinarLampu }),
  rambu: propReal(['rambuSegitiga', 'rambuBulat', 'rambuBulat'], jalanan.rambu, { cermin: true }),
  rambuBahaya: propReal(['rambuSegitiga'], jalanan.rambuBahaya),
  tiangListrik: propReal(['tiangListrik'], null, { cermin: true }),
  barikade: propReal(['barikade'], jalanan.kerucut),
  lampuLalin: lukis(jalanan.lampuLalin),
  umbul: lukis(desa.umbul),
  pejalan: propReal(['pria', 'wanita', 'anak', 'lansia'], berjalan(''), { jalan: true, cermin: true, var: true }),
  petani: propReal(['petani'], berjalan('caping'), { jalan: true, cermin: true }),
  motor: propReal(['motorParkir'], jalanan.motor, { cermin: true }),
  sepeda: lukis(jalanan.sepeda),
  mobil: lukis(jalanan.mobil),
  gerobak: propReal(['gerobak'], pasar.gerobak, { cermin: true }),
  lapak: lukis(pasar.lapak),
  payungBesar: lukis(pasar.payungBesar),
  jemuran: lukis(desa.jemuran),
  pot: propTumbuhan(['potBunga', 'potDaun'], desa.pot),
  reklame: gambarReklame,
  halte: lukis(jalanan.halte),
  karungTandan: lukis(desa.karungTandan),
  drum: lukis(jalanan.drum),
  kerucut: lukis(jalanan.kerucut),
  tumpukBatu: lukis(jalanan.tumpukBatu),
  patok: lukis(jalanan.patok),
  rangka: lukis(jalanan.rangka),
  gubuk: lukis(desa.gubuk),
  orangSawah: propReal(['petani'], desa.orangSawah, { jalan: true, cermin: true }),
  payungPantai: lukis(desa.payungPantai),
  perahuKecil: lukis(desa.perahuKecil),
  pelampung: lukis(desa.pelampung),
  bollard: propReal(['bollard'], desa.bollard),
  genangan: lukis(alam.genangan),
  karungPasir: lukis(desa.karungPasir),
  lampuHias: lukis(pasar.lampuHias),
  lapakLampu: lukis(pasar.lapakLampu),
  tendaMalam: lukis(pasar.tendaMalam),
  bianglala: lukis(pasar.bianglala),
  bambu: propTumbuhan(['bambu'], alam.semak),
  rumput: propTumbuhan(['rumput'], alam.rumpunPadi),
  pagarHijau: propTumbuhan(['pagarHijau'], jalanan.pagarBambu),
  aren: propTumbuhan(['aren'], alam.kelapa),
  pandan: propTumbuhan(['pandan'], alam.semak),
  cemara: propTumbuhan(['cemara'], alam.pohon),
  ketapangKecil: propTumbuhan(['ketapangKecil'], alam.pohon),
  semakHangus: propTumbuhan(['semakHangus'], alam.pohonHangus),
} satisfies Record<string, PelukisProp>;

/**
 * Taken from the table itself, so a prop added or renamed there changes this union too, and code
 * typed with it fails to compile if it names a key that is gone.
 */
export type KunciProp = keyof typeof PROP_TEPI;
