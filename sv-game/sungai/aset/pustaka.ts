/*
 * Turns ids and slots into file paths, and a game's slots into credits. Slots lead to ids, and ids
 * to catalogue entries. An unknown game or empty slot yields nothing, but an unknown id throws.
 */
import { BUATAN_SENDIRI, PUSTAKA_ASET, type SumberAset } from './katalog';
import { SLOT_ASET_GAME } from './slot';

export interface SumberDipakai extends SumberAset {
  id: string;
  berkas: string;
}

export interface KreditAset {
  ccby: string[];
  /** Names of makers. */
  cc0: string[];
  lain: string[];
}

const slotGame = (game: string) => (Object.hasOwn(SLOT_ASET_GAME, game) ? SLOT_ASET_GAME[game] : {});

export function berkasAset(id: string, peta = ''): string {
  if (!Object.hasOwn(PUSTAKA_ASET, id)) throw new Error(`aset tidak ada di pustaka: ${id}`);
  // 'tanah-hutan' with 'ao' gives './pustaka/tekstur/tanah-hutan-ao.jpg'.
  return `./${PUSTAKA_ASET[id].berkas.replace('{peta}', peta)}`;
}

/** The empty string means that there is no file. */
export function berkasSlotAset(game: string, slot: string, peta = ''): string {
  const aset = slotGame(game)[slot]?.aset;
  return aset ? berkasAset(aset, peta) : '';
}

/** The works of others in a game's slots. */
function daftarSumberAset(game: string, pustaka = PUSTAKA_ASET): SumberDipakai[] {
  // Empty slots vanish, since flatMap drops the empty array, and the set keeps an asset used in
  // two slots from being credited twice.
  const dipakai = new Set(Object.values(slotGame(game)).flatMap(({ aset }) => aset ?? []));
  return [...dipakai]
    .map((id) => ({ id, ...pustaka[id].sumber, berkas: pustaka[id].berkas }))
    .filter(({ lisensi }) => lisensi !== BUATAN_SENDIRI)
    .sort((a, b) => a.lisensi.localeCompare(b.lisensi) || a.karya.localeCompare(b.karya));
}

export function daftarKredit(game: string, pustaka = PUSTAKA_ASET): KreditAset {
  const kredit: KreditAset = { ccby: [], cc0: [], lain: [] };
  for (const { karya, pembuat, lisensi } of daftarSumberAset(game, pustaka)) {
    // "CC0" does not start with "CC BY", so it falls through to the last branch, which names a
    // maker only once.
    if (lisensi.startsWith('CC BY')) kredit.ccby.push(`"${karya}" oleh ${pembuat}`);
    else if (lisensi !== 'CC0') kredit.lain.push(`"${karya}" (${lisensi}${pembuat && `, ${pembuat}`})`);
    else if (!kredit.cc0.includes(pembuat)) kredit.cc0.push(pembuat);
  }
  return kredit;
}
