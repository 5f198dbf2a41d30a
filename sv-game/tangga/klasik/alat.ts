import { simpanPoster } from '../../runtime/halaman';
import type { BagianHalaman } from '../game/halaman';
import { keadaanTangga as S } from '../keadaan';

const muatFoto = () => import('../../tools/foto-tangga');
const muatRekam = () => import('../../tools/rekam-tangga');

const bingkaiBerikut = () =>
  new Promise<void>((lanjut) => {
    S.setelahRender = lanjut;
  });

/** Each makes pictures or videos of the game and saves them through the development server. */
export const buatAlat = ({ info, game, kanvas, loop }: BagianHalaman) => ({
  poster: (nama?: string) => simpanPoster(kanvas, info.id, nama, bingkaiBerikut()),
  logo: async () => (await muatFoto()).fotoLogo(),
  ikonAksi: async () => (await muatFoto()).fotoAksi(),
  media: async (opsi?: object) =>
    (await muatRekam()).fotoMedia({ game, kanvas, loop, mentah: info.q.get('mentah') === '1', ...opsi }),
  rekam: async (opsi?: object) => (await muatRekam()).rekamPratinjau({ game, kanvas, loop, ...opsi }),
});

/** Runs the tool that the address names, if any. */
export async function jalankanFotoDiminta(bagian: BagianHalaman) {
  const { alatBoleh, q } = bagian.info;
  const jenis = q.get('foto') || (q.get('rekam') === '1' ? 'rekam' : '');
  if (alatBoleh && jenis) await (await import('../../tools/jalankan')).jalankanFoto(jenis, buatAlat(bagian));
}
