/*
 * Builds the two records that the core works on: the round state S with its starting values, and
 * the room G that holds S beside the view, the sound and a few lookups. The lookups are functions
 * that read G and S when called, so a new track scale, changed rules or a restored team map take
 * effect without rebuilding G.
 */
import { AKSI_TANJAKAN, DASAR_TANJAKAN } from '../../shared/tanjakan/tabel';
import type { KeadaanRonde, OpsiInti, RuangInti, TangkiDorong } from '../tipe';

/**
 * Makes a new object per call, so that maju and mundur do not fill the same tank.
 */
const tangkiKosong = (): TangkiDorong => ({ v: 0, akhir: 0, isi: 0 });

export const buatKeadaanRonde = (): KeadaanRonde => ({
  fase: 'siap',
  faseT: 0,
  hasil: '',
  ronde: 0,
  win: 0,
  bensin: DASAR_TANJAKAN.bensin,
  hp: DASAR_TANJAKAN.hpTembok,
  hpMax: DASAR_TANJAKAN.hpTembok,
  jebol: false,
  aturan: {
    hpTembok: DASAR_TANJAKAN.hpTembok,
    tahanFinish: DASAR_TANJAKAN.tahanFinish,
    jedaHasil: DASAR_TANJAKAN.jedaHasil,
    finish: 'ganti',
    targetWin: 10,
    panjangArena: 1000,
    meterKoin: 0,
    lajuMaks: DASAR_TANJAKAN.lajuMaks,
    kmjMaks: 240,
    meterLike: 0,
    likeMaksKoin: 1,
  },
  finishT: 0,
  detikAkhir: 0,
  pushes: [],
  tangki: { maju: tangkiKosong(), mundur: tangkiKosong() },
  likeJatah: { d: -1, maju: 0, mundur: 0 },
  tarik: { maju: 0, mundur: 0, nMaju: 0, nMundur: 0, gas: false },
  netA: 0,
  vGeser: 0,
  lajuTertahan: false,
  nitroS: 0,
  kejutS: 0,
  lumpurS: 0,
  perisaiS: 0,
  diterapkan: 0,
  masuk: 0,
  simpan: [],
  bawa: null,
  antreBus: [],
  dataHasil: null,
  jarakMaks: 0,
  targetCapai: false,
  ditahan: false,
  burnout: false,
  netral: false,
});

/** The record that the core's parts and the view share. */
export function buatRuang(
  S: KeadaanRonde,
  { hud = {}, suara = null }: OpsiInti,
  bagian: Pick<RuangInti, 'apply' | 'hantam' | 'meterAksi'>,
): RuangInti {
  const G: RuangInti = {
    hud,
    suara,
    t: 0,
    perisai: false,
    st: { roket: 0, badai: 0, nitro: false, perisai: false, lumpur: false, gas: false, burnout: false },
    S,
    FISIK: 1,
    skala: () => G.FISIK,
    D: () => 1,
    likeDibuang: 0,
    juara: 0,
    // Turns km/h into metres per second: 240 gives about 66.7, and a negative rule gives 0.
    lajuNyataMaks: () => Math.max(0, S.aturan.kmjMaks) / 3.6,
    tim: { like: 'musuh' },
    // An entry in G.tim wins over the group in the action table; a kind found in neither counts as
    // 'bantuan'.
    timDari: (kind) => (Object.hasOwn(G.tim, kind) ? G.tim[kind] : (AKSI_TANJAKAN[kind]?.g ?? 'bantuan')),
    jeriken: [],
    setelahGambar: [],
    badaiDatang: 0,
    ...bagian,
  };
  return G;
}
