import { panggilApi } from '../api';
import { selamaAkunIni } from '../api/token';
import { normalkanTeks } from '../dasar/angka';
import { ambilKeadaan, ubahKeadaan } from '../toko';
import type { Gift, KeadaanAplikasi } from '../toko/keadaan';

/** TikTok's best known gifts, used until the service's list is there. */
const GIFT_BAWAAN: readonly Gift[] = (
  [
    ['rose', 'Rose', 1, '#E0245E'],
    ['heartme', 'Heart Me', 1, '#FF4F7A'],
    ['tiktok', 'TikTok', 1, '#25F4EE'],
    ['gg', 'GG', 1, '#7BD148'],
    ['icecream', 'Ice Cream Cone', 1, '#F8C8DC'],
    ['fingerheart', 'Finger Heart', 5, '#FF6F91'],
    ['rosa', 'Rosa', 10, '#D81B60'],
    ['iloveyou', 'I love you', 10, '#FF3B5C'],
    ['perfume', 'Perfume', 20, '#C77DFF'],
    ['doughnut', 'Doughnut', 30, '#F4A261'],
    ['papercrane', 'Paper Crane', 99, '#9AD0EC'],
    ['handhearts', 'Hand Hearts', 100, '#FF8FAB'],
    ['hearts', 'Hearts', 199, '#FF4D6D'],
    ['corgi', 'Corgi', 299, '#E9A86B'],
    ['boxing', 'Boxing Gloves', 299, '#E63946'],
    ['moneygun', 'Money Gun', 500, '#2A9D8F'],
    ['swan', 'Swan', 699, '#BFD7EA'],
    ['train', 'Train', 899, '#457B9D'],
    ['galaxy', 'Galaxy', 1000, '#7B2CBF'],
    ['fireworks', 'Fireworks', 1088, '#FFB703'],
    ['interstellar', 'Interstellar', 10_000, '#3A0CA3'],
    ['lion', 'Lion', 29_999, '#F4A300'],
    ['universe', 'TikTok Universe', 44_999, '#4CC9F0'],
  ] as const
).map(([id, name, coin, c]) => ({ id, name, coin, c }));

type AdaGift = Pick<KeadaanAplikasi, 'gifts'>;

export const daftarGift = ({ gifts }: AdaGift = ambilKeadaan()): readonly Gift[] =>
  gifts?.length ? gifts : GIFT_BAWAAN;

// ---------------------------------------------------------------- finding one

interface IndeksGift {
  id: Map<string, Gift>;
  nama: Map<string, Gift>;
}

/** Every gift event looks gifts up for every gift trigger, so each list is indexed once. */
const indeks = new WeakMap<readonly Gift[], IndeksGift>();

function indeksGift(daftar: readonly Gift[]): IndeksGift {
  let isi = indeks.get(daftar);
  if (!isi) {
    // Of equal keys the first entry of the list counts.
    const mundur = daftar.toReversed();
    isi = {
      id: new Map(mundur.map((gift) => [String(gift.id), gift])),
      nama: new Map(mundur.map((gift) => [normalkanTeks(gift.name), gift])),
    };
    indeks.set(daftar, isi);
  }
  return isi;
}

const indeksSemua = ({ gifts }: AdaGift): IndeksGift[] => [gifts ?? [], GIFT_BAWAAN].map(indeksGift);

/** A gift by id, else by name; the service's list goes before the built-in one each time. */
export function cariGift(
  idAtauNama: string | number | null | undefined,
  keadaan: AdaGift = ambilKeadaan(),
): Gift | null {
  const teks = String(idAtauNama ?? '');
  if (!teks) return null;
  for (const { id } of indeksSemua(keadaan)) {
    const gift = id.get(teks);
    if (gift) return gift;
  }
  return cariGiftNama(teks, keadaan);
}

export function cariGiftNama(nama: unknown, keadaan: AdaGift = ambilKeadaan()): Gift | null {
  const dicari = normalkanTeks(nama);
  if (!dicari) return null;
  for (const isi of indeksSemua(keadaan)) {
    const gift = isi.nama.get(dicari);
    if (gift) return gift;
  }
  return null;
}

// ---------------------------------------------------------------- loading

let cobaLagi: ReturnType<typeof setTimeout> | undefined;

/** Loads the service's gift list; while there is none it tries again, ever less often, until the sign-out. */
export async function muatDaftarGift(ke = 0): Promise<void> {
  clearTimeout(cobaLagi);
  const terima = selamaAkunIni((gifts: unknown) => {
    if (Array.isArray(gifts) && gifts.length) ubahKeadaan({ gifts });
    if (ambilKeadaan().gifts?.length) return;
    clearTimeout(cobaLagi);
    const jeda = Math.min(30_000, 2000 * 2 ** Math.min(ke, 4));
    cobaLagi = setTimeout(
      selamaAkunIni(() => void muatDaftarGift(ke + 1)),
      jeda,
    );
  });
  await panggilApi<'gift'>('/v1/gifts').then(
    ({ gifts }) => terima(gifts),
    () => terima(null),
  );
}
