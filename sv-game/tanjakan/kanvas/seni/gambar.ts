import { tabelKunci } from '../../../shared/bersih/saring';
import { BERKAS as BERKAS_BESAR, BINGKAI } from './besar.buatan';
import type { Berkas25, EntriAtlas } from './tipe';

/** Every sprite by its id: the big pictures at first. The polish art and the 2.5D view's world add their own. */
export const GAMBAR: Record<string, EntriAtlas> = tabelKunci<EntriAtlas>({ ...BINGKAI });

/** Every file that holds a sprite. */
export const BERKAS: Record<string, Berkas25> = tabelKunci<Berkas25>({ ...BERKAS_BESAR });
