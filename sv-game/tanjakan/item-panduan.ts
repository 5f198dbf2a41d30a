import { MEDAN_BARIS_PANDUAN } from '../shared/aturan/baris-panduan';
import { bentuk, teks } from '../shared/bersih/bentuk';
import { adalahRekam } from '../shared/bersih/saring';
import type { ItemPanduan } from '../shared/tanjakan/panduan';

const ITEM = bentuk({ ...MEDAN_BARIS_PANDUAN, km: teks('', 40) });

/** The gift guide as it comes in a message; `undefined` when the message has none. */
export const bersihkanItemPanduan = (masuk: unknown): ItemPanduan[] | undefined =>
  Array.isArray(masuk) ? masuk.filter(adalahRekam).map(ITEM.bersihkan) : undefined;
