/*
 * Builds the page's media tools for taking pictures and recording a preview, and imports the heavy
 * recording code only when one of them is called.
 */
import type { AlatMediaLomba, BahanAlatLomba } from '../mesin/halaman/jalankan';
import type { GamePacu3 } from './game';

const muatRekam = () => import('../../tools/rekam-pacu3');

/** The media tools, each loaded when it is called. */
export function buatAlatPacu3({ info, game, kanvas, loop }: BahanAlatLomba<GamePacu3>): AlatMediaLomba {
  const alat = {
    media: async (opsi?: object) => (await muatRekam()).fotoMedia({ game, kanvas, loop, ...opsi }),
    rekam: async (opsi?: object) => (await muatRekam()).rekamPratinjau({ game, kanvas, loop, ...opsi }),
  };
  const rekam = async () =>
    (await import('../../tools/jalankan')).jalankanBerkotak('rekam', () => alat.rekam(), 'rekam pratinjau…');
  // Only `rekam=1` in the query hands out the boxed run; otherwise `diminta` is undefined.
  return { alat, diminta: info.q.get('rekam') === '1' ? rekam : undefined };
}
