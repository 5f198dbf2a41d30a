import { cobaPanggilPonsel } from '../host/jembatan-ponsel';

/** Asks for the camera where that has not been settled; true only when it is allowed. */
export const mintaIzinKamera = async (): Promise<boolean> =>
  (await cobaPanggilPonsel('izin', { jenis: 'kamera' }))?.status === 'diizinkan';
