import { buatElemen } from '../../runtime/elemen';
import { simpanPoster } from '../../runtime/halaman';
import { ambilMilik, keRekam } from '../../shared/bersih/saring';
import type { BagianHalaman } from '../game/halaman';
import { keadaanTangga as S } from '../keadaan';

type ModulAlat = Record<string, ((opsi?: object) => Promise<unknown[]>) | undefined>;

/** The media tools are loaded only when asked for, and a build need not have them. */
const MODUL = import.meta.glob<ModulAlat>(['../../tools/foto-tangga.ts', '../../tools/rekam-tangga.ts']);

async function panggil(berkas: 'foto' | 'rekam', nama: string, opsi?: object): Promise<unknown[]> {
  const alat = (await MODUL[`../../tools/${berkas}-tangga.ts`]?.())?.[nama];
  if (!alat) throw new Error(`alat ${nama} belum tersedia`);
  return alat(opsi);
}

const bingkaiBerikut = () =>
  new Promise<void>((lanjut) => {
    S.setelahRender = lanjut;
  });

/** Each makes pictures or videos of the game and saves them through the development server. */
export const buatAlat = ({ info, game, kanvas, loop }: BagianHalaman) => ({
  poster: (nama?: string) => simpanPoster(kanvas, info.id, nama, bingkaiBerikut()),
  logo: () => panggil('foto', 'fotoLogo'),
  ikonAksi: () => panggil('foto', 'fotoAksi'),
  media: (opsi?: object) =>
    panggil('rekam', 'fotoMedia', { game, kanvas, loop, mentah: info.q.get('mentah') === '1', ...opsi }),
  rekam: (opsi?: object) => panggil('rekam', 'rekamPratinjau', { game, kanvas, loop, ...opsi }),
});

const GAYA_KOTAK =
  'position:fixed;left:8px;bottom:8px;z-index:99;max-width:90vw;padding:6px 10px;white-space:pre-wrap;' +
  'font:bold 12px monospace;color:#fff6e6;background:rgba(42,20,10,.92)';

function barisHasil(hasil: unknown): string {
  const { berkas, byte } = keRekam(hasil);
  return berkas ? `${berkas} ${byte} B` : JSON.stringify(hasil);
}

async function jalankanFoto(jenis: string, alat: ReturnType<typeof buatAlat>) {
  const kotak = buatElemen('div', '', `foto ${jenis}…`);
  kotak.style.cssText = GAYA_KOTAK;
  document.body.append(kotak);
  const rekam = async () => [...(await alat.media()), ...(await alat.rekam())];
  const jalan = ambilMilik<() => Promise<unknown[]>>(
    { logo: alat.logo, aksi: alat.ikonAksi, media: alat.media, rekam },
    jenis,
  );
  let fotoHasil: unknown;
  try {
    const hasil = (await jalan?.()) ?? [];
    fotoHasil = hasil;
    kotak.textContent = [`foto ${jenis} selesai:`, ...hasil.map(barisHasil)].join('\n');
  } catch (galat) {
    const pesan = galat instanceof Error ? galat.message : String(galat);
    fotoHasil = { galat: pesan };
    kotak.textContent = `foto ${jenis} gagal: ${pesan}`;
  }
  if (SV) SV.fotoHasil = fotoHasil;
}

/** Runs the tool that the address names, if any. */
export function jalankanFotoDiminta(bagian: BagianHalaman) {
  const { alatBoleh, q } = bagian.info;
  const jenis = q.get('foto') || (q.get('rekam') === '1' ? 'rekam' : '');
  if (alatBoleh && jenis) void jalankanFoto(jenis, buatAlat(bagian));
}
