import type { PeganganTanjakan } from '../../sv-game/tanjakan/sambungkan';
import type { BarisBench } from '../bantu/baris-game';
import { BARIS as TIGA_D } from './tanjakan-3d';

/** The scenes of the 3D view: at rest, ten pushers a side, and a stream of gifts. */
export const BARIS: BarisBench = {
  judul: 'Tanjakan 2.5D',
  query: 'tampilan=2.5d&kualitas=sedang',
  fps: 30,
  siapkan() {
    const { game, atur } = SV as PeganganTanjakan;
    atur({ aturan: { panjangArena: 10_000, versi: 'poles', versiPilih: 'klasik' } });
    game.rondeBaru();
  },
  adegan: TIGA_D.adegan.map((adegan) => ({ ...adegan, batas: { skrip: adegan.gift ? 6 : 4 } })),
  ronde: TIGA_D.ronde,
  unduhan: { skrip: 200, gambar: 4000, gambarAwal: 2500 },
};
