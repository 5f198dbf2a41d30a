import { infoHp } from '../../host/info-hp';
import type { AkunSaya } from '../../inti/toko/keadaan';
import { ASAL_SITUS_LAYANAN } from '../host/ponsel/tautan-boleh';

/** Where the phone app is downloaded, when the host does not know the package's own address. */
export const HALAMAN_UNDUH_HP = `${ASAL_SITUS_LAYANAN}/hp`;

/** Whether the installed phone app is recent enough for the service. */
export const aplikasiHpTerbaru = (akun: AkunSaya | null | undefined): boolean =>
  !infoHp.perluApkBaru && !(Number(akun?.hp?.minVersionCode) > infoHp.versionCode);
