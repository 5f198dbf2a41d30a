/*
 * Plays short scenes by giving a `Sutradara` a fixed series of moves. Each scene starts with
 * `buka`, which must reach the playing phase before it fills the rows. Gifts then alternate with
 * stretches of game time, and the last stretch settles the moment at which the scene stops.
 */
import type { Sutradara } from './sutradara';

/** A round of this theme in play, with both rows filled and the meeting point at `pos`, so many seconds later. */
function buka(s: Sutradara, tema: string, pos: number | null, detik: number) {
  s.tema(tema);
  s.tungguFase('main', 400);
  s.gabung();
  // Compared with null so that 0 remains a valid place.
  if (pos !== null) s.taruh(pos);
  s.jalan(detik);
}

export const ADEGAN: Readonly<Record<string, (s: Sutradara) => void>> = {
  main(s) {
    buka(s, 'kampung', 70, 2.6);
    s.gift('pentol', 2);
    s.jalan(1);
    s.gift('mangkok');
    s.jalan(1.3);
    s.game.inti.lompat();
    s.jalan(0.3);
  },
  adu(s) {
    buka(s, 'kebunteh', 150, 2.4);
    s.beri({ rombongan: 1, kardus: 2 });
    s.jalan(0.6);
    s.beri({ turbo: 1, rebahan: 1 });
    s.jalan(1.6);
  },
  bakso(s) {
    buka(s, 'kampung', 130, 2.6);
    s.gift('baksoRaksasa', 1, 100);
    s.jalan(3);
  },
  raja(s) {
    buka(s, 'pantai', 180, 2.6);
    s.gift('rajaRaksasa', 1, 100);
    s.jalan(3.3);
  },
  kartu(s) {
    buka(s, 'kampung', 150, 2.4);
    s.beri({ rombongan: 1, kardus: 1 });
    s.jalan(1.5);
  },
  menang(s) {
    buka(s, 'pasarmalam', null, 2.4);
    s.dobrak(25);
    s.tungguFase('akhir', 300);
    s.jalan(4);
  },
};
