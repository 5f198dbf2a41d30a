import { campur, EASING, halusSatu } from '../../../runtime/kanvas/easing';
import { guncang } from '../../efek-layar';
import { setelTitik, titikBaru } from '../../host/geometri';
import type { TitikGambar } from '../../jalur';
import { keadaanTangga as S } from '../../keadaan';
import { type OpsiPartikel, partikel } from '../../partikel/kolam';
import { acakAntara, acakVisual } from '../../seni/acak';
import { type Ctx, SEPUTARAN } from '../../seni/kanvas';
import { ambilBagian, bergilir, di, gambarBagian, gambarRentang, type Rentang, titikBagian } from './bagian';
import { kendaraanNaik } from './lacak';
import {
  atasBatu,
  berpeluang,
  lapisDepan,
  type PelukisAksi,
  type PelukisDepan,
  tahap,
  tampakkanWajah,
} from './panggung';

// The three giants of the TURUN team, who take hold of the host: the whirlwind, the octopus and Buto Ijo.

const pangkal = titikBaru();
const ujung = titikBaru();
const wajahPuyuh = { x: 0, y: 0, jari: 75 };
const wajahGurita = { x: 0, y: 0, jari: 85 };
const wajahButo = { x: 0, y: 0, jari: 90 };

/** 1/s at which they make way. */
const LAJU_TURUN = 6;

/** How much further down a giant is drawn, so that nothing hides his face: he goes there smoothly, and comes back. */
function buatTurun(ruang: () => number, lajuKembali = LAJU_TURUN) {
  let turun = 0;
  let lalu = 0;
  return (t: number) => {
    const tujuan = ruang();
    const laju = tujuan < turun && !S.sinema?.jeda ? lajuKembali : LAJU_TURUN;
    turun = campur(turun, tujuan, 1 - Math.exp(-laju * Math.max(0, t - lalu)));
    lalu = t;
    return turun;
  };
}

/** The NAIK team's train or ship is before those who pull from below. */
const turunDariKendaraan = buatTurun(() => (kendaraanNaik() ? 150 : 0));

/**
 * The whirlwind's face is above the host, where a duel has its figures, but in a cutscene a clear view. He comes back
 * slowly: in a lively round the next duel is near.
 */
const turunPuyuh = buatTurun(() => {
  if (S.sinema?.jeda) return 0;
  return kendaraanNaik() ? 320 : S.adu.on ? 200 : 0;
}, 0.4);

const PUYUH = 'anginPuyuh';
const CORONG = ['corong-1', 'corong-2', 'corong-3'];
const CINCIN_BELAKANG = ['cincin-1-belakang', 'cincin-2-belakang'];
const CINCIN_DEPAN = ['cincin-1-depan', 'cincin-2-depan'];
const serpih: OpsiPartikel = { x: 0, y: 0, umur: 0.7, u: 5 };
let besarPuyuh = 1;

function gambarCincin(ctx: Ctx, bingkai: readonly string[], t: number, badan: TitikGambar) {
  gambarBagian(
    ctx,
    PUYUH,
    bergilir(bingkai, t, 6),
    di(badan.x, badan.y + 26)
      .pada('pusat')
      .kali(besarPuyuh),
  );
}

const gambarCincinDepan: PelukisDepan = (ctx, t, { badan }) => gambarCincin(ctx, CINCIN_DEPAN, t, badan);

function lemparSerpih({ x, y }: TitikGambar) {
  const sudut = acakAntara(0, SEPUTARAN);
  const jari = acakAntara(70, 120);
  setelTitik(serpih, x + jari * Math.cos(sudut), y + 0.5 * jari * Math.sin(sudut));
  serpih.vx = -220 * Math.sin(sudut);
  serpih.vy = 80 * Math.cos(sudut) - 40;
  serpih.w = acakVisual() < 0.5 ? '#8DAA4F' : '#C9B6A0';
  partikel(serpih);
}

export const gambarPuyuh: PelukisAksi = (ctx, aksi, t, { badan }) => {
  besarPuyuh = halusSatu(tahap(aksi, 0, 0.5));
  const turun = turunPuyuh(t);
  const rongga = di(badan.x, badan.y + 6 + turun).pada('rongga');
  gambarBagian(ctx, PUYUH, bergilir(CORONG, t, 11), rongga.kali(0.55 + 0.45 * besarPuyuh).pekat(0.95));
  gambarCincin(ctx, CINCIN_BELAKANG, t, badan);
  lapisDepan.push(gambarCincinDepan);
  tampakkanWajah(wajahPuyuh, badan.x, badan.y + turun - 100 * besarPuyuh);
  if (berpeluang(0.5)) lemparSerpih(badan);
};

const GURITA = 'guritaAwan';
const TENTAKEL: Rentang = { aksi: GURITA, bagian: 'tentakel-2', pangkal: 'pangkal', ujung: 'ujung' };
const NODA = ['noda-tinta-1', 'noda-tinta-2', 'noda-tinta-3'];
const JUMLAH_NODA = 6;

const gambarLilitDepan: PelukisDepan = (ctx, _t, { pinggang }) =>
  gambarBagian(ctx, GURITA, 'lilit-depan', di(pinggang.x, pinggang.y + 6).pada('pusat'));

function gambarTinta(ctx: Ctx, t: number) {
  for (let i = 1; i <= JUMLAH_NODA; i++) {
    const n = Math.floor(S.pos) + i;
    if (n === 0 || n > S.A.puncak) continue;
    const { x, y } = atasBatu(n, t, ujung);
    gambarBagian(
      ctx,
      GURITA,
      NODA[i % NODA.length],
      di(x + 2, y + 1)
        .kali(0.8)
        .pekat(0.85),
    );
  }
}

export const gambarGurita: PelukisAksi = (ctx, aksi, t, { f, kaki, pinggang }) => {
  if (!ambilBagian(GURITA, 'gurita-badan')) return;
  gambarTinta(ctx, t);
  // Between the boards and the cutscene's title he arrives; then he sinks below the host and the chips, and pulls.
  const turun = campur(campur(-560, -130, halusSatu(tahap(aksi, 0, 0.55))), 130, halusSatu(aksi.tau / 0.8));
  const y = kaki.y + turun + 0.5 * turunDariKendaraan(t) + 8 * Math.sin(1.4 * t);
  const x = kaki.x - campur(180, 210, halusSatu(aksi.tau)) * f;
  titikBagian(
    GURITA,
    'gurita-badan',
    'pangkalTentakel',
    di(x, y)
      .pada('wajah')
      .cermin(f > 0),
    pangkal,
    1,
  );
  tampakkanWajah(wajahGurita, x, y);
  const jangkau = tahap(aksi, 0.45, 0.75);
  setelTitik(ujung, campur(pangkal.x, pinggang.x + 26 * f, jangkau), campur(pangkal.y, pinggang.y - 4, jangkau));
  if (jangkau > 0) gambarRentang(ctx, TENTAKEL, pangkal, ujung, f > 0);
  gambarBagian(
    ctx,
    GURITA,
    'gurita-badan',
    di(x, y)
      .pada('wajah')
      .cermin(f > 0),
  );
  if (jangkau < 1) return;
  gambarBagian(ctx, GURITA, 'lilit-belakang', di(pinggang.x, pinggang.y + 6).pada('pusat'));
  lapisDepan.push(gambarLilitDepan);
};

const BUTO = 'butoIjo';
const LENGAN: Rentang = { aksi: BUTO, bagian: 'lengan', pangkal: 'bahu', ujung: 'pergelangan' };
const telapak = titikBaru();
let butoDiKiri = false;

const letakTelapak = () => di(telapak.x, telapak.y).pada('tekan').cermin(butoDiKiri);
const gambarTelapak: PelukisDepan = (ctx) => gambarBagian(ctx, BUTO, 'telapak-tekan', letakTelapak());

export const gambarButo: PelukisAksi = (ctx, aksi, t, { kaki, kenop }) => {
  if (!ambilBagian(BUTO, 'buto-badan') || !ambilBagian(BUTO, 'telapak-tekan')) return;
  butoDiKiri = kaki.x >= S.cam.x + 40;
  const sisi = butoDiKiri ? -1 : 1;
  const terbenam = 420 * (1 - EASING.outCubic(tahap(aksi, 0, 0.7)));
  // He comes up close enough to be seen whole; then he stands with his face below the chips.
  const jalan = halusSatu(aksi.tau);
  const x = kaki.x + campur(180, 230, jalan) * sisi;
  const turun = campur(40, 150, jalan) + terbenam + turunDariKendaraan(t);
  const bahu = setelTitik(pangkal, x, kaki.y + turun + 4 * Math.sin(1.1 * t));
  gambarBagian(ctx, BUTO, 'buto-badan', di(bahu.x, bahu.y).pada('bahu').cermin(butoDiKiri));

  tampakkanWajah(wajahButo, bahu.x, bahu.y - 100);
  const jangkau = tahap(aksi, 0.62, 0.92);
  telapak.x = campur(bahu.x - 120 * sisi, kenop.x, jangkau);
  telapak.y = campur(bahu.y - 60, kenop.y - 2 + 1.5 * Math.sin(6 * t), jangkau);
  // Drawn in, the arm would shrink to a stump: it then begins further back on his chest.
  bahu.x += 110 * sisi * (1 - jangkau);
  gambarRentang(
    ctx,
    LENGAN,
    bahu,
    titikBagian(BUTO, 'telapak-tekan', 'pergelangan', letakTelapak(), ujung),
    butoDiKiri,
  );
  lapisDepan.push(gambarTelapak);
  if (!aksi.datang && acakVisual() < 0.06) guncang(0.12);
};
