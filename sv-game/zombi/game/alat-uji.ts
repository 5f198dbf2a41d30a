/*
 * Serves the test panel: one function turns the running state into lines of text, the other gives
 * short cuts that write into that same state. The short cuts change the true state and not a copy,
 * so the game plays on from what they set.
 */
import { fmtAngka, fmtMenitDetik } from '../../shared/angka';
import { jepit } from '../../shared/bersih/saring';
import { JARAK_LARI_ZOMBI } from '../../shared/zombi/aksi';
import type { IntiZombi } from '../inti';
import type { PentasZombi } from './tipe';

const bila = (syarat: boolean, teks: string) => (syarat ? ` · ${teks}` : '');

/** The game's lines on the test panel. */
export function tulisStatZombi({ S, aksi, ctx }: PentasZombi, inti: IntiZombi): string {
  // Rounded up, so that a remainder of 0.2 shows as 1 and not as 0.
  const dari = (nilai: number, maks: number) => `${fmtAngka(Math.ceil(nilai))} / ${fmtAngka(maks)}`;
  const arah = bila(S.dorongLapar, 'LAPAR') + bila(S.dorongKebun, 'KEBUN');
  return [
    `Diterapkan ${fmtAngka(S.terapan)} · tunda ${fmtAngka(inti.tertunda())}`,
    `Fase       ${S.fase} · ronde ${S.ronde} · pola ${S.pola}${bila(S.jeda > 0, `JEDA ${S.jeda.toFixed(1)}`)}`,
    `Jarak      ${S.pos.toFixed(1)} / ${JARAK_LARI_ZOMBI} m · x ${S.x.toFixed(2)}`,
    `Pintu      ${dari(S.hpPintu, S.hpPintuMax)}`,
    `Tenaga     ${dari(S.tenaga, S.tenagaMax)}`,
    `Dorongan   ${S.dorong.length}${arah} · tahan ${S.antreJeda.length} · tunggu ${S.jedaTunggu.length}`,
    `Waktu      ${fmtMenitDetik(S.waktu)}${bila(S.otomatis, 'otomatis')}`,
    `Aktor      ${aksi.lapar.jumlah()} + ${aksi.kebun.jumlah()} · partikel ${ctx.fx?.count() ?? 0}`,
  ].join('\n');
}

/** Short cuts for tests and media tools. */
export const buatAlatUjiZombi = ({ kamera }: PentasZombi, { S, setOtomatis }: IntiZombi) => ({
  keMeter(meter: number) {
    S.pos = jepit(meter, 0, JARAK_LARI_ZOMBI);
    // Obstacles behind the new place count as passed. `||=` never takes the mark back, so a jump
    // backwards does not bring them into play again.
    for (const rintangan of S.rintangan) rintangan.lewat ||= rintangan.z < S.pos;
    kamera.lompat();
  },
  /** Parts of the door's HP and of the stamina; one that is left out stays. */
  hp(pintu?: number | null, tenaga?: number | null) {
    // A share of the maximum, not points: 0.5 of 200 gives 100. The type check lets 0 through.
    if (typeof pintu === 'number') S.hpPintu = pintu * S.hpPintuMax;
    if (typeof tenaga === 'number') S.tenaga = tenaga * S.tenagaMax;
  },
  otomatis: setOtomatis,
});
