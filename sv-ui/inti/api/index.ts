import type { Jawaban } from '../../../sv-game/shared/live/jawaban';
import { GalatApi } from './galat-api';
import { kirimPermintaanApi, type PermintaanApi } from './permintaan';
import { ambilTokenAkses, generasiAkun, segarkanToken } from './token';

export { GalatApi, galatDariJawaban, pesanGalat } from './galat-api';
export {
  alamatApi,
  alamatSoket,
  betulkanUrlLokal,
  pasangSumberSidik,
} from './permintaan';

export interface OpsiApi extends Omit<PermintaanApi, 'token'> {
  /** False: without a token, for the calls around the sign-in. */
  auth?: boolean;
}

/** The answer of that name; without one, fields that nothing is known of. */
type IsiJawaban<N extends keyof Jawaban> = [N] extends [never] ? Record<string, unknown> : Jawaban[N];

/**
 * A call of the service in the name of the signed-in account. A refused token is renewed and the call repeated once.
 * An answer that arrives after that account has signed out fails, so that it can reach nobody else's screen.
 */
export async function panggilApi<N extends keyof Jawaban = never>(
  jalur: string,
  { auth = true, ...permintaan }: OpsiApi = {},
): Promise<IsiJawaban<N>> {
  type T = IsiJawaban<N>;
  if (!auth) return kirimPermintaanApi<T>(jalur, permintaan);
  const generasi = generasiAkun();
  const kirim = async (token: string) => {
    if (generasi !== generasiAkun()) throw new GalatApi('perlu_masuk');
    const isi = await kirimPermintaanApi<T>(jalur, { ...permintaan, token });
    if (generasi !== generasiAkun()) throw new GalatApi('perlu_masuk');
    return isi;
  };
  const token = await ambilTokenAkses();
  try {
    return await kirim(token);
  } catch (galat) {
    if (!(galat instanceof GalatApi) || galat.status !== 401 || generasi !== generasiAkun()) throw galat;
    const { access } = await segarkanToken();
    return kirim(access);
  }
}
