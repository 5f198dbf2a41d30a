// Runs the tool that a page's address asks for, and leaves its result in `SV.fotoHasil`.
import { buatElemen } from '../runtime/elemen';
import { ambilMilik, keRekam } from '../shared/bersih/saring';

const GAYA_KOTAK =
  'position:fixed;left:8px;bottom:8px;z-index:2147483647;max-width:90vw;padding:6px 10px;white-space:pre-wrap;' +
  'pointer-events:none;font:bold 12px monospace;color:#fff6e6;background:rgba(42,20,10,.92)';

type Gagal = { galat: string };
type Alat = () => Promise<readonly unknown[]>;

function catat(fotoHasil: unknown) {
  if (globalThis.SV) globalThis.SV.fotoHasil = fotoHasil;
}

export async function jalankanAlat<T>(kerja: () => Promise<T>): Promise<T | Gagal> {
  catat(null);
  const hasil = await kerja().catch((galat) => ({ galat: galat instanceof Error ? galat.message : String(galat) }));
  catat(hasil);
  return hasil;
}

function barisHasil(hasil: unknown): string {
  const { file, bytes } = keRekam(hasil);
  return file ? `${file} ${bytes} B` : JSON.stringify(hasil);
}

/** The same with a box that tells how it goes. A failure comes back as a list of its record. */
export async function jalankanBerkotak(
  nama: string,
  kerja: (kabari: (teks: string) => void) => ReturnType<Alat>,
  awal = `${nama}…`,
): ReturnType<Alat> {
  const kotak = buatElemen('div', '', awal);
  kotak.style.cssText = GAYA_KOTAK;
  document.body.append(kotak);
  const kabari = (teks: string) => kotak.replaceChildren(teks);
  const hasil = await jalankanAlat(() => kerja(kabari));
  if ('galat' in hasil) {
    kabari(`${nama} gagal: ${hasil.galat}`);
    return [hasil];
  }
  kabari([`${nama} selesai:`, ...hasil.map(barisHasil)].join('\n'));
  return hasil;
}

/** The four values of `foto` that the canvas games know; any other makes nothing. */
export function jalankanFoto(jenis: string, alat: Record<'logo' | 'ikonAksi' | 'media' | 'rekam', Alat>) {
  const rekam = async () => [...(await alat.media()), ...(await alat.rekam())];
  const jalan = ambilMilik<Alat>({ logo: alat.logo, aksi: alat.ikonAksi, media: alat.media, rekam }, jenis);
  return jalankanBerkotak(`foto ${jenis}`, jalan ?? (async () => []));
}
