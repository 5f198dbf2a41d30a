// The 2.5D view's cars and pushers for the settings: the view's own models, turned to show their faces.
import type { Titik } from '../../../sv-game/runtime/kanvas/sprite/tipe';
import { KENDARAAN_TINGKAT } from '../../../sv-game/shared/tanjakan/kendaraan';
import { KOTAK_BANJIR, ombak } from '../game/tanjakan25/aksi/banjir';
import { awanBadai } from '../game/tanjakan25/aksi/properti';
import { sapi } from '../game/tanjakan25/aksi/tokoh';
import { bus, ekskavator, trukSawit } from '../game/tanjakan25/kendaraan/berat';
import { angkot, jip, kopdes, mogok, pikapBiru, sport, van } from '../game/tanjakan25/kendaraan/mobil';
import { ojol } from '../game/tanjakan25/kendaraan/ringan';
import { kualiUtuh } from '../game/tanjakan25/kuali';
import { horegPoles, keretaKelinci, molen, tangkiRaya } from '../game/tanjakan25/poles/berat';
import { bajaj, kopdesPoles, mudik, taksiMogok, vanPoles } from '../game/tanjakan25/poles/mobil';
import { barongsai, heli, ondelOndel, pesawatPenarik } from '../game/tanjakan25/poles/raksasa';
import { ambilTitik, batas, keLayar, letakkan, lukis, type Model, pindah } from '../game/tanjakan25/proyektor';
import { diDalam, segi } from '../kuas';
import { b, jalurTeks, taruh, teks } from '../lapis';
import { produkPotongan, type Sosok, UKURAN_AKSI, UKURAN_MOBIL } from './potongan';

/** The outline as a share of the figure's longer side, so that it is alike on all cards. */
const GARIS = 0.011;
const [MERAH, BIRU] = ['#D7262B', '#1E2A5A'];

/**
 * Turn or flip the model before taking points from it: diPanel and diKemudi read the places as the
 * model then stands.
 */
const keKanan = (model: Model) => letakkan(model, { belok: 100 });
const keKiri = (model: Model) => letakkan(model, { balik: true });

/** Words on a panel that the view letters while it plays. */
function diPanel(model: Model, panel: string, baris: readonly string[], warna: string): string {
  const sudut = ambilTitik(model, panel).map(keLayar);
  // The origin must be the corner further left on the screen, or the words would run backwards. If
  // corner 0 lies at x 80 and corner 1 at x 20, corner 1 becomes the origin, 0 the right end and 2
  // the one below.
  const [asal, kanan, bawah] =
    sudut[0][0] < sudut[1][0] ? [sudut[0], sudut[1], sudut[3]] : [sudut[1], sudut[0], sudut[2]];
  const dariAsal = ([x, y]: Titik): Titik => [x - asal[0], y - asal[1]];
  // The edges' lengths on the screen, so the words are set out on a plain w by h rectangle before
  // the matrix slants it.
  const [w, h] = [Math.hypot(...dariAsal(kanan)), Math.hypot(...dariAsal(bawah))];
  const sela = h / baris.length;
  const isi = baris.map((kata, i) => {
    // Each line takes the largest height that fits both its row and the width. With h 40 and two
    // lines a row is 20, which allows 15.6; with w 60 and a word 5 wide at height 1, the width
    // allows 11.28, and that wins. Lines of unequal length may so differ in size.
    const tinggi = Math.min(0.78 * sela, (0.94 * w) / jalurTeks(kata, { tinggi: 1, isi: warna }).lebar);
    // Half the letter height is added because y is the foot of the letters: this centres them in
    // the row.
    return teks(kata, { tinggi, isi: warna }, { x: w / 2, y: (i + 0.5) * sela + tinggi / 2 });
  });
  // The first two pairs are unit vectors along the top and the side edge, the last is the origin.
  // Dividing by w and h keeps the sizes chosen above; without it the words would be scaled a
  // second time.
  const matriks = [...dariAsal(kanan).map((n) => n / w), ...dariAsal(bawah).map((n) => n / h), ...asal];
  return `<g transform="matrix(${matriks.map(b).join(' ')})">${isi.join('')}</g>`;
}

/**
 * Needs the places 'sopir' and 'jendelaSopir' in the model. A model without jariSopir gets 0.4, so
 * a scale of 0.12. The window's outline cuts off what would stick out over the body.
 */
function diKemudi(model: Model): string {
  const [x, y] = keLayar(ambilTitik(model, 'sopir')[0]);
  const kuali = taruh(kualiUtuh('senang'), { x, y, skala: 0.3 * (model.jariSopir ?? 0.4) });
  return diDalam(segi(ambilTitik(model, 'jendelaSopir').map(keLayar)), kuali);
}

/**
 * The bounds are taken twice: bare, to find the outline's thickness, then with three thicknesses
 * as margin. A figure 200 by 120 gets an outline of 2.2 and a margin of 6.6. `hias` lies on top
 * and does not widen the box.
 */
function dariModel({ bagian }: Model, hias = ''): Sosok {
  const [kiri, atas, kanan, bawah] = batas(bagian);
  const tebal = GARIS * Math.max(kanan - kiri, bawah - atas);
  return { kotak: batas(bagian, 3 * tebal), isi: lukis(bagian, tebal) + hias };
}

const berhuruf = (model: Model, panel: string, warna: string, ...baris: string[]) =>
  dariModel(model, diPanel(model, panel, baris, warna));

/**
 * Body, driver and words all come from one turned model, so they line up. With no panel named, the
 * empty string adds nothing.
 */
function mobilHost(buat: () => Model, panel = '', ...baris: string[]): Sosok {
  const model = keKanan(buat());
  return dariModel(model, diKemudi(model) + (panel && diPanel(model, panel, baris, BIRU)));
}

/** Two of a column stand for all three: more would be too small to tell. */
const beriring = (depan: Model, belakang: Model): Model => ({
  bagian: [...depan.bagian, ...pindah(belakang.bagian, { di: [-5.1, 0, 0] })],
});

/**
 * Functions, so that a model is built only when a card's recipe or picture asks for it.
 */
const MOBIL: Readonly<Record<string, () => Sosok>> = {
  jip: () => mobilHost(jip),
  mbg: () => mobilHost(van, 'stiker', 'MOBIL', 'BERGIZI'),
  angkot: () => mobilHost(angkot),
  pikap: () => mobilHost(pikapBiru),
  sport: () => mobilHost(sport),
  kopdes: () => mobilHost(kopdes, 'stiker', 'KOPDES'),
};

/**
 * The keys are the ids in KENDARAAN_TINGKAT, by which PRODUK looks them up; a new id there needs
 * an entry here.
 */
const PENDORONG: Readonly<Record<string, () => Sosok>> = {
  ojol: () => dariModel(keKanan(ojol())),
  pikapSayur: () => berhuruf(keKanan(kopdesPoles()), 'panelBak', MERAH, 'KOPDES'),
  bajaj: () => dariModel(keKanan(bajaj())),
  busTelolet: () => dariModel(keKanan(bus())),
  trukTangki: () => berhuruf(keKanan(tangkiRaya()), 'panelTangki', MERAH, 'TETES JAYA'),
  keretaKelinci: () => dariModel(keKanan(keretaKelinci())),
  heliDerek: () => dariModel(keKanan(heli())),
  barongsai: () => dariModel(barongsai()),
  konvoiMudik: () => dariModel(keKanan(beriring(mudik(), mudik()))),
  pesawatPenarik: () => dariModel(keKanan(pesawatPenarik())),
  angkotNgetem: () => dariModel(keKiri(angkot(true))),
  sapiLepas: () => dariModel(sapi(false)),
  trukSawit: () => dariModel(keKiri(trukSawit())),
  ekskavator: () => dariModel(keKiri(ekskavator(false))),
  soundHajatan: () => berhuruf(keKiri(horegPoles()), 'spanduk', '#FFD23F', 'SOUND HOREG'),
  // Not a model, so dariModel can't measure it and the box is given. Box and wave take the same
  // number; change both together.
  banjirRob: () => ({ kotak: KOTAK_BANJIR(4), isi: ombak(4) }),
  mogokBeruntun: () => dariModel(keKiri(beriring(taksiMogok(), mogok()))),
  // The box is set by hand here too. It may be loose, as the empty edge is trimmed, but it must
  // hold the whole mirrored cloud.
  hujanBadai: () => ({ kotak: [-125, -90, 135, 115], isi: taruh(awanBadai(), { x: 10, cermin: true }) }),
  trukMolen: () => dariModel(keKiri(molen())),
  ondelOndel: () => dariModel(keKiri(ondelOndel())),
};

/**
 * Pushers are drawn by id but saved under `ikon`. The van's drawing serves two cards, a wide one
 * and a square one, while the tanjakan-poles card has a model of its own.
 */
export const PRODUK = [
  ...Object.entries(MOBIL).map(([id, sosok]) => produkPotongan(`tanjakan25-mobil/${id}`, UKURAN_MOBIL, sosok)),
  produkPotongan('tanjakan25-aksi/mobil-mbg', UKURAN_AKSI, MOBIL.mbg),
  produkPotongan('tanjakan-poles/mobil-mbg', UKURAN_MOBIL, () => mobilHost(vanPoles, 'panelSamping', 'MBG')),
  ...Object.values(KENDARAAN_TINGKAT).map(({ id, ikon }) =>
    produkPotongan(`tanjakan-poles/${ikon}`, UKURAN_AKSI, PENDORONG[id]),
  ),
];
