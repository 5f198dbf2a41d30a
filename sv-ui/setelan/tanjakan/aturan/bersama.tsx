import type { SetelanTanjakan } from '../../../../sv-game/shared/tanjakan/setelan';
import { type ItemStrip, StripGambar } from '../../kartu';
import type { TampilanTanjakan } from '../tampilan';
import type { VersiTampilan } from '../versi';

/** The settings and the view in use, as every section of the page gets them. */
export interface PropsBagian {
  dokumen: SetelanTanjakan;
  versi: VersiTampilan;
  tampilan: TampilanTanjakan;
}

export const StripBerjudul = ({ judul, item }: { judul: string; item: readonly ItemStrip[] }) => (
  <>
    <b className="tj-judul">{judul}</b>
    <StripGambar label={judul} item={item} />
  </>
);
