// Both ends of the road, as the round's win mode plays them.
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { ingat } from '../../../../runtime/kanvas/hafalan';
import { formatAngka } from '../../kuas';
import { petak } from '../coret';
import { gambarGerbangFinis, gambarGerbangStart, gambarPapanCatur, gambarSpandukBatas } from './gerbang';
import { gambarPapanJarak, gambarPapanWaktu } from './papan';
import { gambarTembok2d, gambarTembokRuntuh } from './tembok';
import { diLuar, type KonteksMarka } from './tipe';

/**
 * Distances before the finish, in metres. Each one needs a road at least 1.5 times as long: with
 * the finish at 120, the boards for 200 and 100 are left out, as they need 300 and 150, while 50
 * and 10 stand at 70 and 110.
 */
const JARAK_PAPAN = [200, 100, 50, 10];
const TAHAN_DI_FINIS = 'TAHAN DI FINIS (dtk)';

const teksMeter = ingat((meter: number) => `${formatAngka(meter)} m`);
/**
 * A `tahanFinish` of 0 shows as 10, because `||` takes the default, and other values below 1 are
 * raised to 1.
 */
const detikTahan = ({ S }: KonteksMarka) => String(Math.max(1, S.aturan.tahanFinish || 10));

function gambarPapanTahan(k: KonteksMarka, x: number, sisi: 'start' | 'finis', judulHitung: string, judulDiam: string) {
  const hitung = k.menang.hitung();
  // One countdown serves both ends, so a board counts only while `sisi` names its own end.
  // Otherwise, and with no countdown at all, it shows the full hold time. The running number is
  // rounded up: 2.1 seconds left reads 3.
  if (hitung?.sisi !== sisi) gambarPapanWaktu(k, x, detikTahan(k), judulDiam);
  else gambarPapanWaktu(k, x, String(Math.ceil(hitung.sisa)), judulHitung, hitung.sisa <= k.menang.akhirDetik());
}

function gambarTembokHp(k: KonteksMarka, x: number, { hp, hpMax }: { hp: number; hpMax: number }, judul: string) {
  // Lifting `hpMax` to at least 1 keeps the division from failing at 0. The label turns the same
  // hit points into metres through `D()`.
  gambarTembok2d(k, x, jepitSatu(hp / Math.max(1, hpMax)), judul, teksMeter(Math.round(hp * k.G.D())));
}

function gambarDaerahStart(k: KonteksMarka) {
  const { g, P, R, S, menang } = k;
  // `??` keeps a limit of 0; only a missing one becomes 0.6.
  const s = k.G.batasStart ?? 0.6;
  if (menang.mode() === 'timer') {
    const kiri = P.sx(-menang.zona());
    // The band runs from `-zona()` to road position 0 and is skipped once its right edge has left
    // the canvas on the left.
    if (P.sx(0) > 0) petak(g, kiri, 0, P.sx(0) - kiri, R.H, 'rgba(255,210,63,0.10)');
    gambarSpandukBatas(k, s);
    gambarPapanTahan(k, s - 1.6, 'start', 'TAHAN MUNDUR!', 'BATAS WAKTU (dtk)');
    gambarGerbangStart(k, s);
    return;
  }
  gambarGerbangStart(k, s);
  // A broken wall keeps its rubble in every phase, while a standing one disappears on the result
  // screen.
  if (S.jebol) gambarTembokRuntuh(k, s);
  else if (S.fase !== 'hasil') gambarTembokHp(k, s, S, 'TEMBOK START');
  if (menang.mode() === 'keduanya') gambarPapanWaktu(k, s - 3.6, detikTahan(k), TAHAN_DI_FINIS);
}

export function gambarMarkaLintasan(k: KonteksMarka): void {
  if (!k.G.track) return;
  const { finish, ujung } = k.G.track;
  gambarDaerahStart(k);
  for (const jarak of JARAK_PAPAN) {
    if (finish >= 1.5 * jarak)
      gambarPapanJarak(k, finish - jarak, teksMeter(jarak), jarak <= 50 ? '#C0392B' : '#1F5FB0');
  }
  const { fw } = k.menang.st;
  if (k.menang.mode() !== 'dinding') gambarPapanTahan(k, finish + 4.2, 'finis', 'TAHAN!', TAHAN_DI_FINIS);
  else if (fw?.jebol) gambarTembokRuntuh(k, ujung + 1.8);
  else if (fw) gambarTembokHp(k, ujung + 1.8, fw, 'TEMBOK FINIS');
  // Drawn last, so that the gate covers whatever board or wall it overlaps.
  gambarGerbangFinis(k, finish);
}

function gambarGarisCatur(k: KonteksMarka, x0: number, x1: number) {
  const { g, P } = k;
  if (diLuar(k, P.sx(x0), 40)) return;
  const w = P.sx(x1) - P.sx(x0);
  g.save();
  // A shear moves the origin to the left end and lets x follow the slope while y stays upright.
  // Ends 30 px apart with a 6 px drop give 0.2.
  g.transform(1, (P.syH(x1, 0) - P.syH(x0, 0)) / w, 0, 1, P.sx(x0), P.syH(x0, 0));
  gambarPapanCatur(g, 0, 0, w, 15, 2, 3);
  g.restore();
}

export function gambarGarisJalan(k: KonteksMarka): void {
  if (!k.G.track) return;
  const start = k.menang.mode() === 'timer' ? -0.1 : 0.7;
  gambarGarisCatur(k, start, start + 0.6);
  gambarGarisCatur(k, k.G.track.finish - 0.3, k.G.track.finish + 0.3);
}
