/*
 * Turns steering, jump presses and idle time into the zombie's own movement, writing straight into
 * S. In a step the idle clock comes first, because it decides whether the pilot or the streamer
 * steers, then sideways movement and the jump. berjalan runs after the pushes of the step, since a
 * push back holds the zombie; it returns only a speed, which the caller adds to the pushed metres
 * and keeps on the road.
 */
import { jepit } from '../../shared/bersih/saring';
import { JARAK_LARI_ZOMBI, LAJU_ZOMBI } from '../../shared/zombi/aksi';
import { BONUS_ZOMBI } from './lintasan';
import type { KeadaanZombi } from './tipe';

/** The zombie keeps this near to the centre line. */
export const BATAS_SAMPING = 2.6;
const BATAS_DI_PINTU = 1;
const LAJU_SAMPING = 4;
/**
 * Full speed is reached from rest in 0.1 s, 4 / 0.1 = 40, and lost again in 0.15 s.
 */
const PERCEPATAN = LAJU_SAMPING / 0.1;
const PENGEREMAN = LAJU_SAMPING / 0.15;
const KENDALI_UDARA = 0.6;

const TINGGI_LOMPAT = 1;
const LAMA_LOMPAT = 0.7;
/**
 * Height h and duration T fix the jump: 4h/T is about 5.7 upwards and 8h/T² about 16.3 downwards,
 * which peaks at 1 after 0.35 s.
 */
const LAJU_LOMPAT = (4 * TINGGI_LOMPAT) / LAMA_LOMPAT;
const GRAVITASI = (8 * TINGGI_LOMPAT) / LAMA_LOMPAT ** 2;
const PENYANGGA_LOMPAT = 0.15;
/**
 * No longer than the press is remembered, so a press during the lock still jumps when it ends.
 */
const KUNCI_DARAT = 0.15;
const TINGGI_PEGAS = 1.4;

/** Seconds without input after which the zombie looks back. */
export const DIAM_MENOLEH = 5;

export const hitungMundur = (sisa: number, dt: number) => Math.max(0, sisa - dt);

export const diPintu = (S: Pick<KeadaanZombi, 'pos'>): boolean => S.pos >= JARAK_LARI_ZOMBI - 0.01;

/** Hands the zombie to the auto-pilot when the streamer is away, and back at the first touch. */
export function hitungDiam(S: KeadaanZombi, dt: number, aktif: boolean, otomatisPaksa: boolean) {
  if (aktif) {
    S.diam = 0;
    S.menoleh = false;
    // A forced pilot stays on; the touch then only resets the idle clock.
    if (!otomatisPaksa) S.otomatis = false;
    return;
  }
  S.diam += dt;
  if (S.diam >= DIAM_MENOLEH && !S.menoleh) {
    S.menoleh = true;
    S.ev.push({ t: 'menoleh' });
  }
  const { jalanOtomatis } = S.aturan;
  if (jalanOtomatis > 0 && S.diam >= jalanOtomatis && !S.otomatis) {
    S.otomatis = true;
    S.ev.push({ t: 'otomatis' });
  }
}

export function kemudikan(S: KeadaanZombi, dt: number, geser: number) {
  const tujuan = geser * LAJU_SAMPING * (S.diUdara ? KENDALI_UDARA : 1);
  const ubahMaks = (geser ? PERCEPATAN : PENGEREMAN) * dt;
  S.vx += jepit(tujuan - S.vx, -ubahMaks, ubahMaks);
  S.x += S.vx * dt;
  const batas = diPintu(S) ? BATAS_DI_PINTU : BATAS_SAMPING;
  if (Math.abs(S.x) <= batas) return;
  S.x = jepit(S.x, -batas, batas);
  S.vx = 0;
}

/** Moves a jump on; true in the step in which it lands. */
export function jatuh(S: KeadaanZombi, dt: number): boolean {
  if (!S.diUdara) return false;
  S.vy -= GRAVITASI * dt;
  S.y += S.vy * dt;
  if (S.y > 0) return false;
  S.y = S.vy = 0;
  S.diUdara = false;
  S.jedaDarat = KUNCI_DARAT;
  return true;
}

export function lompat(S: KeadaanZombi, dt: number, ditekan: boolean) {
  S.penyangga = ditekan ? PENYANGGA_LOMPAT : hitungMundur(S.penyangga, dt);
  S.jedaDarat = hitungMundur(S.jedaDarat, dt);
  if (!S.diUdara && S.pegas <= 0 && S.jedaDarat <= 0 && S.penyangga > 0) {
    S.diUdara = true;
    S.vy = LAJU_LOMPAT;
    S.penyangga = 0;
    S.ev.push({ t: 'lompat' });
  }
  if (jatuh(S, dt)) S.ev.push({ t: 'darat' });
}

/** The zombie's own speed in this step; negative while an obstacle knocks it back. */
export function berjalan(S: KeadaanZombi, dt: number): number {
  const tertahan = S.dorongKebun || diPintu(S);
  // Read before lambatSisa counts down, so the last step of a slowdown is still slow.
  const faktor = (S.lambatSisa > 0 ? S.lambat : 1) * (S.kipas > 0 ? BONUS_ZOMBI.kipas.kali : 1);
  S.lambatSisa = hitungMundur(S.lambatSisa, dt);
  let laju = tertahan ? 0 : LAJU_ZOMBI * faktor;
  // A knock-back replaces walking, even at the door or during a push back.
  if (S.henti > 0) {
    S.henti = hitungMundur(S.henti, dt);
    laju = -S.mundurLaju;
  }
  if (S.pegas > 0) {
    const { maju, lama } = BONUS_ZOMBI.pegas;
    S.pegas = hitungMundur(S.pegas, dt);
    // The height follows the progress, not vy: 1.4 halfway, and exactly 0 in the step in which
    // pegas runs out.
    const kemajuan = 1 - S.pegas / lama;
    S.y = 4 * TINGGI_PEGAS * kemajuan * (1 - kemajuan);
    if (!tertahan) laju += maju / lama;
  }
  return laju;
}
