import { campur, EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { jepit } from '../../../shared/bersih/saring';
import { guncang } from '../../efek-layar';
import { keadaanTangga as S } from '../../keadaan';
import { partikel, tanpaJatahPartikel } from '../../partikel/kolam';
import { semburKonfeti, semburPartikel } from '../../partikel/sembur';
import { acakAntara } from '../../seni/acak';
import { SEPUTARAN } from '../../seni/kanvas';
import type { KeadaanMenang } from '../../tipe-visual';
import { tataPuncak } from './tata';

// While the countdown shows its last number the host walks to the gong and raises the mallet; at the win he strikes.

/** Seconds of a walk that the win has overtaken, of the way back, and of the mallet's swing before the win. */
const JALAN_BURU = 0.22;
const JALAN_KEMBALI = 0.25;
const LAMA_AYUN = 0.13;
/** The mallet's angle: carried, raised, on the gong, thrown back by it, and held high. */
const TABUH = { bawa: -0.4, angkat: -2.2, kena: 0.35, pantul: 0.05, sorak: -1.5 };
const WARNA_PITA = ['#0E8FB0', '#FFC93C', '#E0403A', '#2CC8EE', '#FFFFFF', '#8E44D8', '#FF8A3D'];

const merayakan = () => S.rayakan > 0 && S.rayakanJenis === 'menang';
const hitunganAkhir = () => S.hitung.aktif && S.hitung.angka === 1;
const lamaHitunganAkhir = () => (S.A.lambatAkhir >= 1 ? S.A.detikLambat : 1);
const lamaJalan = () => jepit(lamaHitunganAkhir() / 2, 0.35, 0.8);

/** Seconds since the gong was struck, -1 before. */
export const sejakPukul = (): number => (S.menangV.dipukul ? S.now - S.menangV.tPukul : -1);

function lemparPita(x: number, y: number, warna: string) {
  const arah = -Math.PI / 2 + acakAntara(-1.3, 1.3);
  const laju = acakAntara(300, 720);
  // biome-ignore format: a line for each group
  partikel({
    j: 'pita', w: warna, u: acakAntara(6, 9), umur: acakAntara(1.6, 2.6),
    x: x + acakAntara(-20, 20), y, vx: laju * Math.cos(arah), vy: laju * Math.sin(arah), ay: 420, drag: 0.965,
    rot: acakAntara(0, SEPUTARAN), vr: acakAntara(-6, 6),
  });
}

function pukulGong(menang: KeadaanMenang) {
  const { bossX, bossY } = tataPuncak();
  menang.dipukul = true;
  menang.tPukul = S.now;
  tanpaJatahPartikel(() => {
    semburKonfeti(bossX, bossY - 10, false, 30, 0.9);
    const w = ['#FFE27A', '#FFFFFF', '#FFC93C'];
    semburPartikel(bossX, bossY, false, 14, { j: 'bintang', w, v0: 220, v1: 560, ay: 260, u0: 6, u1: 11 });
    for (let i = 0; i < 18; i++) lemparPita(bossX, bossY - 30, WARNA_PITA[i % WARNA_PITA.length]);
  });
  guncang(0.55);
}

function lajuJalan(): number {
  if (merayakan()) return 1 / JALAN_BURU;
  return hitunganAkhir() ? 1 / lamaJalan() : -1 / JALAN_KEMBALI;
}

function pilihFase(menang: KeadaanMenang) {
  if (menang.dipukul) {
    const sejak = sejakPukul();
    menang.fase = sejak < 0.3 ? 'pukul' : 'rayakan';
    menang.tabuhSudut =
      sejak < 0.08
        ? campur(TABUH.kena, TABUH.pantul, sejak / 0.08)
        : campur(TABUH.pantul, TABUH.sorak, EASING.outCubic(jepitSatu((sejak - 0.08) / 0.5)));
  } else if (!merayakan() && !hitunganAkhir()) {
    menang.fase = menang.uJalan > 0 ? 'kembali' : 'diam';
  } else if (menang.uJalan < 1) {
    menang.fase = 'jalan';
    menang.tabuhSudut = TABUH.bawa;
  } else {
    const sisa = lamaHitunganAkhir() - S.hitung.t;
    menang.fase = sisa > LAMA_AYUN ? 'angkat' : 'pukul';
    menang.tabuhSudut =
      sisa > LAMA_AYUN
        ? TABUH.angkat + 0.06 * Math.sin(7 * S.now)
        : campur(TABUH.angkat, TABUH.kena, EASING.inCubic(jepitSatu(1 - sisa / LAMA_AYUN)));
  }
}

function geserKeGong(menang: KeadaanMenang) {
  const { pukulX, pukulY, s } = tataPuncak();
  const dekat = merayakan() ? 1 : jepitSatu((S.pos - (S.A.puncak - 1.5)) / 1.5);
  const bagian = EASING.inOutSine(menang.uJalan) * dekat;
  menang.dx = (pukulX - S.vis.bx) * bagian;
  menang.dy = (pukulY - S.vis.by) * bagian;
  menang.aktif = bagian > 0.001;
  if (menang.fase === 'jalan') menang.hadap = Math.sign(pukulX - S.vis.bx) || s;
  else menang.hadap = menang.fase === 'diam' || menang.fase === 'kembali' ? 0 : s;
}

function bobotKamera(): number {
  if (merayakan()) return 1;
  return hitunganAkhir() ? EASING.inOutSine(jepitSatu(S.hitung.t / (lamaJalan() + 0.25))) : 0;
}

function zoomGong({ dipukul }: KeadaanMenang): number {
  if (dipukul) return 1.28 + 0.1 * Math.exp(-sejakPukul() / 0.22) + 0.012 * Math.sin(2.2 * S.now);
  return 1.22 + (hitunganAkhir() ? 0.03 * jepitSatu(S.hitung.t / lamaHitunganAkhir()) : 0);
}

function arahkanKamera(menang: KeadaanMenang, dt: number) {
  const { pukulX, pukulY, gongX } = tataPuncak();
  const sasaran = bobotKamera();
  menang.kamA = campur(menang.kamA, sasaran, 1 - Math.exp(-dt * (sasaran > menang.kamA ? 5 : 7)));
  menang.camX = (pukulX + gongX) / 2;
  menang.camY = pukulY - 46;
  menang.zoom = zoomGong(menang);
}

// biome-ignore format: the fields on one line
const USAI: Partial<KeadaanMenang> =
  { aktif: false, fase: 'diam', uJalan: 0, dx: 0, dy: 0, hadap: 0, dipukul: false, menangLalu: false, kamA: 0 };

export function perbaruiMenang(dt: number) {
  const menang = S.menangV;
  if (menang.menangLalu && !merayakan()) {
    Object.assign(menang, USAI);
    return;
  }
  menang.uJalan = jepitSatu(menang.uJalan + lajuJalan() * dt);
  menang.menangLalu = merayakan();
  if (menang.menangLalu && !menang.dipukul && menang.uJalan === 1) pukulGong(menang);
  pilihFase(menang);
  geserKeGong(menang);
  arahkanKamera(menang, dt);
}

/** Moves the host from where his motion has put him in this step. */
export function terapkanMenang() {
  const { vis, menangV: menang } = S;
  if (menang.aktif) {
    vis.bx += menang.dx;
    vis.by += menang.dy;
    vis.x += menang.dx;
    vis.y += menang.dy;
    vis.arah = menang.hadap || vis.arah;
    if (menang.fase !== 'kembali') vis.pose = menang.fase === 'jalan' ? 'jalan' : 'menang';
  }
  // His motion takes the jump from and to this place for speed, which would swing the camera.
  if (menang.aktif || menang.geserLalu) vis.vx = vis.vy = 0;
  menang.geserLalu = menang.aktif;
}
