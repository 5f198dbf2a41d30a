// Confetti, flash and title when the car reaches the finish zone, and again when the round is won.
import { campur, jepitSatu } from '../../../../runtime/kanvas/easing';
import { acakAntara } from '../../../../shared/acak';
import { type OpsiTeks, tulisTeks } from '../../kuas';
import { masuk, petak, pilih } from '../coret';
import { tandaiTekanTembok } from './tembok';
import type { GarisFinis, KonteksMarka } from './tipe';

const WARNA_KONFETI = ['#FFD23F', '#36B35A', '#E2463A', '#3F7AD9', '#FFFFFF', '#FF8AD8', '#34D6C8'];
const MAKS_KONFETI = 320;
const LAMA_JUDUL = 2.2;
/**
 * Lies far enough back that nothing counts as recent: at `t` = 0 the title is already 9 seconds
 * old, beyond `LAMA_JUDUL`, so no title shows at first.
 */
const BELUM = -9;

const opsiJudul: OpsiTeks = { garis: '#1A1228', garisTebal: 14 };

export const buatGarisFinis = (): GarisFinis => ({
  konfeti: [],
  flash: 0,
  teks: BELUM,
  teksIsi: '',
  t: 0,
  lalu: { masuk: false, menang: false, tekanFinis: BELUM },
  tekanT: BELUM,
});

/**
 * Adds at most what the cap leaves: with 300 pieces alive, a request for 190 yields 20. Pieces
 * start above the canvas, and a larger `tinggi` spreads them higher, so that the rain lasts
 * longer.
 */
function taburKonfeti({ konfeti }: GarisFinis, { W, H }: KonteksMarka['R'], jumlah: number, tinggi: number) {
  for (let i = 0; i < jumlah && konfeti.length < MAKS_KONFETI; i++) {
    konfeti.push({
      x: acakAntara(0, W),
      y: -20 - acakAntara(0, 0.6 * tinggi * H),
      vx: acakAntara(-60, 60),
      vy: acakAntara(140, 400),
      r: acakAntara(0, 6),
      vr: acakAntara(-6, 6),
      fase: acakAntara(0, 6),
      t: 0,
      umur: 4.5,
      w: acakAntara(6, 12),
      warna: pilih(WARNA_KONFETI, Math.random()),
    });
  }
}

function rayakan({ garis, R }: KonteksMarka, jumlah: number, tinggi: number, kilat: number) {
  taburKonfeti(garis, R, jumlah, tinggi);
  garis.teks = garis.t;
  garis.teksIsi = 'FINISH!';
  // Takes the larger value, so a weak flash never cuts a stronger one short.
  garis.flash = Math.max(garis.flash, kilat);
}

export function perbaruiGarisFinis(k: KonteksMarka, dt: number): void {
  const { S, R, garis } = k;
  const { lalu, konfeti } = garis;
  garis.t += dt;
  const diZona = S.fase === 'main' && S.finishT > 0;
  const menang = S.fase === 'hasil' && S.hasil === 'menang';
  // Compares with the last frame, so each party starts once on entry and not on every frame
  // inside. Leaving the zone and coming back starts it again. `lalu` may be updated only after
  // both checks.
  if (diZona && !lalu.masuk) rayakan(k, 70, 0.55, 0.45);
  if (menang && !lalu.menang) rayakan(k, 190, 0.9, 0.7);
  lalu.masuk = diZona;
  lalu.menang = menang;
  // Loses 2.2 per second, so a flash of 0.45 is gone after about 0.2 seconds.
  garis.flash = Math.max(0, garis.flash - 2.2 * dt);

  // The finish wall notes its presses by another clock: a new one counts as contact now.
  const tekanFinis = k.menang.st.fw?.tekanT ?? BELUM;
  if (tekanFinis > lalu.tekanFinis) tandaiTekanTembok(k);
  lalu.tekanFinis = tekanFinis;

  // Survivors are moved to the front of the same array. `hidup` never passes the piece being read,
  // so no unread piece is overwritten, and the cut at the end drops the leftovers.
  let hidup = 0;
  for (const satu of konfeti) {
    satu.t += dt;
    satu.x += (satu.vx + 40 * Math.sin(3 * satu.t + satu.fase)) * dt;
    satu.y += satu.vy * dt;
    satu.r += satu.vr * dt;
    if (satu.t <= satu.umur && satu.y <= R.H + 30) konfeti[hidup++] = satu;
  }
  konfeti.length = hidup;
}

export function gambarGarisFinis({ g, R: { W, H }, garis }: KonteksMarka): void {
  for (const { x, y, r, t, fase, umur, w, warna } of garis.konfeti) {
    // The cosine squeezes the height and turns it negative, which looks like paper flipping over.
    masuk(g, x, y, r, 1, Math.cos(5 * t + fase));
    // Full opacity until the last 0.8 seconds of the piece's life, then a fade to nothing.
    g.globalAlpha *= jepitSatu((umur - t) / 0.8);
    petak(g, -w / 2, -w / 4, w, w / 2, warna);
    g.restore();
  }
  if (garis.flash > 0.01) {
    g.save();
    g.globalAlpha *= Math.min(0.6, garis.flash);
    petak(g, -20, -20, W + 40, H + 40, '#fff');
    g.restore();
  }
  const umur = garis.t - garis.teks;
  if (umur >= LAMA_JUDUL) return;
  // The title shrinks from 1.6 times its size to normal in 0.35 seconds; its fade takes the last
  // 0.5.
  masuk(g, W / 2, 0.31 * H, -0.06, campur(1.6, 1, jepitSatu(umur / 0.35)));
  g.globalAlpha *= jepitSatu((LAMA_JUDUL - umur) / 0.5);
  // The options object is shared between frames, so the width limit is set again before each use.
  opsiJudul.maksW = 0.9 * W;
  tulisTeks(g, garis.teksIsi, 0, 0, Math.min(0.15 * W, 104), '#FFE27A', opsiJudul);
  g.restore();
}
