/*
 * Wires the game, its canvas and its loop into a table of capture and preview functions, and turns
 * the page's query into an optional run over that same table. Nothing starts here: the caller
 * decides when to call what it gets.
 */
import { rekamKanvas, simpanBerkas } from '../../runtime/kanvas/simpan';
import type { AlatMediaLomba, BahanAlatLomba } from '../mesin/halaman/jalankan';
import type { GameKualibelanga } from './game';

const muatFoto = () => import('../../tools/foto-kualibelanga');
const muatRekam = () => import('../../tools/rekam-kualibelanga');

/** The media tools, each loaded when it is called. */
export function buatAlatKualibelanga({ info, game, kanvas, loop }: BahanAlatLomba<GameKualibelanga>): AlatMediaLomba {
  const { q } = info;
  const alat = {
    logo: async (opsi?: object) => (await muatFoto()).fotoLogo(opsi),
    ikonAksi: async (opsi?: object) => (await muatFoto()).fotoAksi(opsi),
    // `opsi` is spread last, so a caller's own `mentah` beats the one in the query.
    media: async (opsi?: object) =>
      (await muatRekam()).fotoMedia({ game, kanvas, loop, mentah: q.get('mentah') === '1', ...opsi }),
    rekam: async (opsi?: object) => (await muatRekam()).rekamPratinjau({ game, kanvas, loop, ...opsi }),
    rekamNyata: async (detik = 15, nama = 'rekaman') =>
      simpanBerkas(`${info.id}/${nama}.webm`, await rekamKanvas(kanvas, detik)),
    pratinjauIkon: async (kind: string) => (await muatFoto()).ikonDataUrl(kind),
    pratinjauLogo: async () => (await muatFoto()).logoDataUrl(),
    pratinjauEmblem: async (gambar: string, sisi?: number) => (await muatFoto()).emblemDataUrl(gambar, sisi),
  };
  // A filled `foto` wins over `rekam=1`; with neither, `jenis` is empty and `diminta` stays
  // undefined.
  const jenis = q.get('foto') || (q.get('rekam') === '1' ? 'rekam' : '');
  const jalankan = async () => (await import('../../tools/jalankan')).jalankanFoto(jenis, alat);
  return { alat, diminta: jenis ? jalankan : undefined };
}
