import { tabelKunci } from '../../../shared/bersih/saring';
import { BERKAS as BERKAS_KLASIK, BINGKAI } from './klasik.buatan';
import type { Berkas25, EntriAtlas } from './tipe';

/** Every sprite by its id. The polish art adds its own. */
export const GAMBAR: Record<string, EntriAtlas> = tabelKunci<EntriAtlas>({ ...BINGKAI });

/** Every file that holds a sprite. */
export const BERKAS: Record<string, Berkas25> = tabelKunci<Berkas25>({ ...BERKAS_KLASIK });
