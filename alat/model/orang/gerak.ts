// The clips that all people share. Each is a loop, a pose for every phase of one turn.
import { abs, cos, PI, sin } from '../bahan/bentuk';
import { buatKerangka } from '../bahan/jala';
import { PINGGUL, sisi, TULANG } from './kerangka';

/** The showcase lowers a rower by this much to put the hips on the bench. */
const PINGGUL_DUDUK = 0.539;
const PANJANG_KAKI = 0.62;

export function animasi() {
  const { akar, tulang, rekam } = buatKerangka(TULANG);
  const { pelvis, spine_01: pinggang, spine_02: dada, Head: kepala } = tulang;
  const klip = (nama: string, detik: number, pose: (fase: number, s: number) => void) =>
    rekam(nama, detik, ['pelvis'], (t) => {
      for (const s of [-1, 1]) pose(2 * PI * t, s);
    });
  /** Swings an arm forward and outward, and bends its elbow forward and outward. */
  function lengan(s: number, maju: number, buka: number, tekuk: number, lambai = 0) {
    tulang[sisi('upperarm', s)].rotation.set(-maju, 0, s * buka);
    tulang[sisi('lowerarm', s)].rotation.set(-tekuk, 0, s * lambai);
  }
  function kaki(s: number, angkat: number, tekuk: number, buka = 0) {
    tulang[sisi('thigh', s)].rotation.set(-angkat, 0, s * buka);
    tulang[sisi('calf', s)].rotation.x = tekuk;
  }
  /** Bends the knees with the feet on the ground, or that high above it. */
  function jongkok(s: number, sudut: number, melayang = 0) {
    kaki(s, sudut, 2 * sudut, 0.08);
    pelvis.position.y = PINGGUL - PANJANG_KAKI * (1 - cos(sudut)) + melayang;
  }

  klip('setir', 2, (f, s) => {
    pelvis.position.set(0, PINGGUL_DUDUK, -0.04);
    kaki(s, 1.5, 0.85, 0.1);
    lengan(s, 0.75 + 0.04 * s * sin(f), -0.3, 0.7);
    kepala.rotation.x = -0.12;
  });
  klip('diam', 2.8, (f, s) => {
    jongkok(s, 0.08 + 0.04 * sin(2 * f));
    pinggang.rotation.z = 0.03 * sin(f);
    kepala.rotation.set(0, 0.35 * sin(f), -0.04 * sin(f));
    lengan(s, 0.06 * s * sin(f), -0.14, 0.25);
  });
  klip('ngobrol', 2.8, (f, s) => {
    jongkok(s, 0.08);
    dada.rotation.y = 0.25 + 0.15 * sin(f);
    kepala.rotation.set(0.12 * sin(3 * f), 0.35 + 0.15 * sin(f), 0.08 * sin(2 * f));
    if (s < 0) lengan(s, 0.45 + 0.2 * sin(2 * f), -0.05, 1.3 + 0.4 * sin(3 * f));
    else lengan(s, -0.2, 0.35, 0.3, -1.35);
  });
  klip('lompat', 1.2, (f, s) => {
    const udara = Math.max(0, sin(2 * f));
    jongkok(s, 0.15 + 0.5 * Math.max(0, -sin(2 * f)), 0.32 * udara);
    kepala.rotation.x = -0.2 * udara;
    lengan(s, 0.25, 1.85 + 0.35 * sin(2 * f), 0.1, 0.35 - 0.3 * sin(2 * f));
  });
  // The bow dance: knees that spring twice a turn, swaying hips, arms that roll like a wave.
  klip('tari', 1.5, (f, s) => {
    jongkok(s, 0.2 + 0.3 * abs(sin(f)));
    pelvis.position.x = 0.04 * sin(f);
    pinggang.rotation.set(0.06, 0.3 * cos(f), 0.14 * sin(f));
    kepala.rotation.set(-0.05, -0.2 * cos(f), -0.18 * sin(f));
    lengan(s, 0.45 + 0.3 * s * cos(f), 1.2 + 0.6 * s * sin(f), 0.45, 0.25 + 0.7 * s * sin(f - 1));
    tulang[sisi('hand', s)].rotation.z = 0.6 * sin(f - 2);
  });
  return akar;
}
