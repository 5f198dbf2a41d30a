/*
 * Builds the hint on how to join a team and switches its text and visibility by a clock of its
 * own, which `update` has to advance.
 */
import { amankanHtml } from '../../shared/hud/teks';
import { TIM_ZOMBI, type TimZombi } from '../../shared/zombi/aksi';
import { penulisHtml, penulisKelas, tambah } from './elemen';

export interface CaraGabungZombi {
  kataLapar?: string;
  kataKebun?: string;
  /** False hides the hint. */
  komentar?: boolean;
}

const htmlPetunjuk = (tim: TimZombi, kata: string) =>
  `Ketik <b class="zb-${tim}">${amankanHtml(kata)}</b> gabung ${TIM_ZOMBI[tim].nama.toUpperCase()}`;

/** Tells viewers which word to comment: five seconds in every fifteen, for the teams in turn. */
export function buatPetunjuk(akar: HTMLElement) {
  const el = tambah(akar, 'zb-petunjuk');
  const tulis = penulisHtml(el);
  const tampilkan = penulisKelas(el, 'on');
  let lapar = htmlPetunjuk('lapar', 'lapar');
  let kebun = htmlPetunjuk('kebun', 'kebun');
  let aktif = true;
  let jam = 0;

  return {
    // Fields left out keep their former value, so one word can be changed alone.
    setCara({ kataLapar, kataKebun, komentar }: CaraGabungZombi) {
      if (kataLapar !== undefined) lapar = htmlPetunjuk('lapar', kataLapar);
      if (kataKebun !== undefined) kebun = htmlPetunjuk('kebun', kataKebun);
      if (komentar !== undefined) aktif = komentar !== false;
    },
    update(dt: number) {
      // At 17 s the second team's word shows, as 17 % 15 = 2 is below 5. The words swap at 0 and
      // 15, just when the hint comes on again.
      jam = (jam + dt) % 30;
      tulis(jam < 15 ? lapar : kebun);
      tampilkan(aktif && jam % 15 < 5);
    },
  };
}
