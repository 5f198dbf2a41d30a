import { jepit } from '../../../shared/bersih/saring';
import { LANGKAH_PER_DETIK, PANJANG } from '../../../shared/lomba';
import { TOLERANSI } from '../tetapan';
import { padatkanArusLomba } from './arus';
import { bukuLombaBaru, jamBaru, sedangLomba } from './keadaan';
import { siram } from './kena';
import type { RuangInti } from './ruang';
import { masukkanGift } from './terima';
import type { FaseLomba, KeadaanInti } from './tipe';

// A round: siap → main → akhir → finis → hasil, and the next round's siap.

/** The ready phase has four beats: its call, then 3, 2, 1. */
const KETUKAN_SIAP = 4;
const JEDA_KETUKAN_SIAP = 0.75;
export const LAMA_FINIS = 2;

function masukFase(S: KeadaanInti, fase: FaseLomba) {
  S.fase = fase;
  S.faseT = 0;
}

/** Sets the race clock to a step. */
export function setelJam(S: KeadaanInti, k: number) {
  S.k = k;
  S.rata = (k * PANJANG) / S.K;
  S.sisa = (S.K - k) / LANGKAH_PER_DETIK;
}

export function matikanLambat({ S, pancar }: RuangInti) {
  S.timeScale = 1;
  if (!S.lambat) return;
  S.lambat = false;
  pancar({ e: 'lambat', on: false });
}

function mulaiRondeLomba({ S, game, pancar }: RuangInti) {
  Object.assign(S, jamBaru(S.A));
  S.fase = 'main';
  S.tMulai = S.now;
  S.rekor.lomba = 0;
  game.saatMulai();
  const ditahan = S.tunda.splice(0);
  for (const gift of ditahan) {
    gift.tunda = false;
    gift.dariTunda = true;
    masukkanGift(S, gift);
  }
  pancar({ e: 'mulai', ronde: S.ronde, tunda: ditahan.length });
  pancar({ e: 'siapHitung', n: 0 });
}

function ulangiSiap(S: KeadaanInti) {
  masukFase(S, 'siap');
  S.siapN = -1;
}

export function rondeBerikutLomba(S: KeadaanInti) {
  S.ronde++;
  ulangiSiap(S);
  S.akun.buang += S.gap;
  S.gap = 0;
  // The displays show the coming race, to which the metres of the last one say nothing.
  Object.assign(S, bukuLombaBaru());
  S.timeScale = 1;
}

function hitungSiap(R: RuangInti) {
  const { S, pancar } = R;
  const ketukan = Math.floor((S.faseT + TOLERANSI) / JEDA_KETUKAN_SIAP);
  while (S.siapN < Math.min(ketukan, KETUKAN_SIAP - 1)) {
    S.siapN++;
    pancar(S.siapN === 0 ? { e: 'siap', ronde: S.ronde } : { e: 'siapHitung', n: KETUKAN_SIAP - S.siapN });
  }
  if (ketukan >= KETUKAN_SIAP) mulaiRondeLomba(R);
}

/** The clocks of the phases between two races. */
export function jalankanFaseLomba(R: RuangInti) {
  const { S } = R;
  if (S.fase === 'siap') {
    if (!R.siapDitahan) hitungSiap(R);
  } else if (S.fase === 'finis') {
    if (S.faseT < LAMA_FINIS - TOLERANSI) return;
    masukFase(S, 'hasil');
    if (S.hasil) R.pancar({ e: 'hasilMulai', hasil: S.hasil });
  } else if (S.faseT >= S.hasilDur - TOLERANSI) rondeBerikutLomba(S);
}

function masukAkhirBilaTiba({ S, game, pancar }: RuangInti) {
  if (S.fase !== 'main' || S.K - S.k > S.A.hitungAkhir * LANGKAH_PER_DETIK) return;
  masukFase(S, 'akhir');
  pancar({ e: 'akhirMulai' });
  if (S.A.sprintAkhir) game.saatSprint();
}

/** The final phase with its countdown and its slow motion. */
export function jalankanAkhir(R: RuangInti) {
  const { S, pancar } = R;
  masukAkhirBilaTiba(R);
  if (S.fase !== 'akhir' || S.k >= S.K) return;
  const detik = Math.ceil(S.sisa - TOLERANSI);
  if (detik !== S.hitungN) {
    S.hitungN = detik;
    pancar({ e: 'hitung', n: detik });
  }
  if (S.lambat || S.sisa > S.A.lambatAkhir + TOLERANSI) return;
  S.lambat = true;
  S.timeScale = S.A.skalaLambat;
  pancar({ e: 'lambat', on: true });
}

/** The race goes on with a full clock; what is on its way keeps its timing, unless the new length is too short for it. */
function ulangiJam(R: RuangInti) {
  const { S } = R;
  for (const acara of S.acara) if (acara.jenis === 'kena') acara.k -= S.k;
  for (const arus of S.arus) arus.kAwal -= S.k;
  Object.assign(S, jamBaru(S.A));
  for (const arus of S.arus) padatkanArusLomba(arus, S.K);
  S.fase = 'main';
  S.lanjut = true;
  matikanLambat(R);
}

export function rondeBaru(R: RuangInti) {
  const { S } = R;
  const lanjut = sedangLomba(S);
  if (lanjut) ulangiJam(R);
  else if (S.fase === 'siap') ulangiSiap(S);
  else rondeBerikutLomba(S);
  R.pancar({ e: 'rondeBaru', lanjut, ronde: S.ronde });
}

export function paksaFase(R: RuangInti, fase: string) {
  if (fase === 'main' && R.S.fase === 'siap') mulaiRondeLomba(R);
  else if (fase === 'siap' && !sedangLomba(R.S)) rondeBerikutLomba(R.S);
}

export function keSisa(R: RuangInti, detik: number): boolean {
  const { S } = R;
  if (!sedangLomba(S)) return false;
  siram(R);
  setelJam(S, S.K - jepit(Math.round(detik * LANGKAH_PER_DETIK) || 0, 1, S.K - S.k));
  masukAkhirBilaTiba(R);
  if (S.sisa > S.A.lambatAkhir + TOLERANSI) matikanLambat(R);
  return true;
}
