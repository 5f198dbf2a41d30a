import { isiTemplatTeks } from '../../inti/dasar/angka';
import { cekIdGame } from '../../inti/dokumen/dok-game';
import { ambilKeadaan } from '../../inti/toko';
import type { BagianSuara, ItemAntrean } from '../../inti/toko/keadaan';
import { gameLive } from '../jalan/game-live';
import { nilaiTemplatItem } from '../jalan/konteks';
import { dokSuaraUntukGame } from '../per-game/suara-game';
import { setelanTtsLangkah, siapkanSuaraBacaan } from '../suara/bicara';

/** The sound settings of the item's game: the action's own, else the live one. */
export function setelanSuaraItem({ action: { scope = '' } }: Pick<ItemAntrean, 'action'>): BagianSuara {
  const keadaan = ambilKeadaan();
  return dokSuaraUntukGame(keadaan, cekIdGame(scope) ? scope : gameLive(keadaan));
}

const SIAP_MAKS = 2;
const INGAT_MAKS = 200;

/** Items whose speech was asked for, the oldest first. */
const sudah = new Set<string>();

function siapkanItem(item: ItemAntrean): void {
  if (sudah.has(item.id)) return;
  sudah.add(item.id);
  if (sudah.size > INGAT_MAKS) sudah.delete(sudah.values().next().value!);
  const langkah = item.action.steps[0];
  if (langkah?.t !== 'suara' || langkah.k !== 'tts') return;
  const tts = setelanTtsLangkah(setelanSuaraItem(item).tts, langkah);
  const { text = '', mentah } = langkah;
  if (tts.aktif) siapkanSuaraBacaan(mentah ? text : isiTemplatTeks(text, nilaiTemplatItem(item.ctx)), { tts });
}

/** Asks the speech service for what the next items will say, so that it is ready when they start. */
export function siapkanSuaraAntrean(): void {
  const { live, queue } = ambilKeadaan();
  if (!live.on) return;
  let ke = 0;
  for (const item of queue) {
    if (item.state !== 'antre' || !item.lanes.includes('suara')) continue;
    siapkanItem(item);
    if (++ke === SIAP_MAKS) return;
  }
}
