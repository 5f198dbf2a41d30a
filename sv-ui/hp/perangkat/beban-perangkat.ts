import { keRekam } from '../../../sv-game/shared/bersih/saring';
import type { JembatanPonsel, StatusPonsel } from '../host/jembatan-ponsel';

const JEDA_CEK_BEBAN_MS = 120_000;
const AMBANG_TERMAL = 2;
const AMBANG_HEADROOM = 0.85;

/** The device is hot, short of memory or saving its battery: no costly looks now. */
export function perangkatTerbebani(status: Partial<StatusPonsel> | null | undefined): boolean {
  const { hemat, ramRendah, termal, headroom } = keRekam(status);
  const paling = (nilai: unknown, ambang: number) => typeof nilai === 'number' && nilai >= ambang;
  return hemat === true || ramRendah === true || paling(termal, AMBANG_TERMAL) || paling(headroom, AMBANG_HEADROOM);
}

/** Glass (a blurred backdrop) or solid bars. */
const aturKacaHalaman = (terbebani: boolean, doc: Document = document): void =>
  doc.documentElement.setAttribute('data-kaca', terbebani ? 'padat' : 'kaca');

export interface OpsiPantauBeban {
  panggil(perintah: 'status'): Promise<Partial<StatusPonsel>>;
  pada: JembatanPonsel['pada'];
  doc?: Document;
  setiap?: (jalankan: () => void, ms: number) => unknown;
}

/** Follows the device's load for the life of the page; gives the function that checks it at once. */
export function pantauBebanPerangkat({
  panggil,
  pada,
  doc = document,
  setiap = setInterval,
}: OpsiPantauBeban): () => Promise<void> {
  const cek = () =>
    panggil('status').then(
      (status) => aturKacaHalaman(perangkatTerbebani(status), doc),
      () => {},
    );
  void cek();
  pada('latar', ({ depan }) => depan === true && void cek());
  pada('termal', () => void cek());
  setiap(() => void cek(), JEDA_CEK_BEBAN_MS);
  return cek;
}
