import type { Sirine } from '../../../sv-game/shared/suara/katalog';

export * from '../../../sv-game/shared/suara/batas';
export { POLA_KUNCI_SUARA } from '../../../sv-game/shared/suara/katalog';

// What the sound screens of the games go by.

/** What file inputs for sounds accept. */
export const jenisBerkasSuara = 'audio/mpeg,audio/wav,audio/x-wav,audio/ogg,audio/mp4,audio/x-m4a,.mp3,.wav,.ogg,.m4a';

/** Names of the volume levels 0 to 3. */
export const LABEL_VOLUME: readonly string[] = ['Mati', 'Pelan', 'Sedang', 'Keras'];

/** The sounds that vehicles make all the time: name and description. */
export const KATALOG_SIRINE: Readonly<Record<Sirine, readonly [nama: string, ket: string]>> = {
  polisi: ['Mobil polisi', 'Sirene cepat "wiu-wiu" bergantian'],
  ambulans: ['Ambulans', 'Sirene naik turun "ngiung-ngiung"'],
  damkar: ['Damkar', 'Sirene berat panjang + klakson udara'],
  taksi: ['Taksi', 'Klakson "tin-tin" berulang'],
  derek: ['Mobil derek', 'Bip mundur "tit… tit…" + mesin'],
  molen: ['Truk molen', 'Deru diesel & drum berputar'],
  roket: ['Roket', 'Semburan api terus-menerus'],
  jet: ['Jet tempur', 'Gemuruh afterburner'],
};
