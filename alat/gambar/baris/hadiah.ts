import { type Baris, emoji, stiker } from '../lapis';

/** The gifts that the local service knows, by their id. */
const GIFT: Record<number, string> = {
  5655: '1f339',
  5487: '1faf0',
  8913: '1f33a',
  5658: '1f9f4',
  5879: '1f369',
  6097: '1f451',
  5509: '1f576-fe0f',
  6267: '1f415',
  5731: '1fab8',
  9717: '1f381',
  5269: '1f3b5',
  19447: '1f631',
  166996: '1f48c',
  59315: '1f6a7',
  5780: '1f490',
  5659: '1f54a-fe0f',
  5586: '1f495',
  6007: '1f94a',
  8244: '1f64c',
  6233: '1f9f3',
  5660: '1faf6',
  10994: '1f33b',
  105781: '26bd',
  // The same gift as 166996: guide rows find its picture by the name.
  5779: '1f48c',
  19448: '1f40c',
  59314: '1f34c',
  17490: '1f9ab',
  5585: '1f38a',
  1354584: '1f4e6',
  16694: '1f337',
  118928: '1f3a7',
  6090: '1f386',
  6820: '1f40b',
  6563: '2604-fe0f',
  6369: '1f981',
};

/** Nearly black pictures, which a light edge sets off from the games' dark panels: a note, and sunglasses. */
const GELAP = ['1f3b5', '1f576-fe0f'];

export const BARIS_HADIAH: readonly Baris[] = Object.entries(GIFT).map(([id, kode]) => ({
  path: `sv-game/hadiah/${id}.webp`,
  size: [96, 96],
  layers: [
    GELAP.includes(kode) ? stiker(emoji(kode, 80, { x: 48, y: 48 }), [4, '#fff']) : emoji(kode, 92, { x: 48, y: 48 }),
  ],
}));
