/*
 * Builds the bench row of the 2D view. Setup fixes the arena length and starts a round; the scenes
 * then load that page with gifts. The start functions for the resting scene and the round come
 * from the 3D row, so both views begin alike.
 */
import type { PeganganTanjakan } from '../../sv-game/tanjakan/sambungkan';
import type { BarisBench } from '../bantu/baris-game';
import { BARIS as TIGA_D } from './tanjakan-3d';

const MAJU = 'ojol pikapSayur bajaj busTelolet trukTangki keretaKelinci heliDerek barongsai konvoiMudik pesawatPenarik';
const MUNDUR =
  'angkotNgetem sapiLepas trukSawit ekskavator soundHajatan banjirRob mogokBeruntun hujanBadai trukMolen ondelOndel';
/**
 * The joining space keeps the last kind of one list apart from the first of the other: 10 + 10
 * names give 20 pairs.
 */
const pendorong = (koin: number) => `${MAJU} ${MUNDUR}`.split(' ').map((kind) => [kind, koin] as const);

/** Holds the car halfway through the blend from the first zone into the second, whoever pushes harder. */
function tahanDiBatasZona() {
  const { game } = SV as PeganganTanjakan;
  (function tahan() {
    const { car, track, G } = game;
    if (car && track) Object.assign(car, { x: 985, y: track.h(985) + 1.4, vx: 0, vy: 0 });
    // Queues itself again only while the phase is 'main', so the hold ends with that phase.
    if (game.S.fase === 'main') G.setelahGambar.push(tahan);
  })();
}

export const BARIS: BarisBench = {
  judul: 'Tanjakan 2D',
  query: 'tampilan=2d&kualitas=sedang',
  fps: 30,
  siapkan() {
    const { game, atur } = SV as PeganganTanjakan;
    atur({ aturan: { panjangArena: 10_000 } });
    game.rondeBaru();
  },
  adegan: [
    { nama: 'at rest', mulai: TIGA_D.adegan[0].mulai, batas: { skrip: 4 } },
    {
      nama: 'ten pushers a side, in a zone blend',
      mulai: tahanDiBatasZona,
      gift: { perDetik: 20, aksi: pendorong(300), sekali: true },
      ancang: 5,
      batas: { skrip: 6 },
    },
    { nama: '20 gifts a second', gift: { perDetik: 20, aksi: pendorong(30) }, batas: { skrip: 8 } },
  ],
  ronde: { aksi: pendorong(1), mulai: TIGA_D.ronde.mulai },
  unduhan: { skrip: 200, gambar: 8000, gambarAwal: 1536 },
};
