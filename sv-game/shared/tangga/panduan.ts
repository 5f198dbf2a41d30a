/*
 * Turns a streamer's document into the rows of the gift guide. Both versions let the shared event
 * kit make the rows and then rewrite their texts: the classic path feeds it the document's own
 * events, the melayang path feeds it events made from the board. Rows find their way back to a
 * trigger, event or board cell by their id alone, so the id formats built here and those matched
 * later must stay the same.
 */
import type { BarisPanduan, EventAturan } from '../aturan/event';
import { cleanPapan, type PapanGift } from '../aturan/papan-gift';
import { adalahRekam } from '../bersih/saring';
import { DAFTAR_TIM, type Tim } from '../tim';
import {
  aksiTanggaSesuaiKoin,
  KIND_TINGKAT_TANGGA,
  kaliAksi,
  LIKE_TANGGA,
  tanggaDariKoin,
  tanggaLike,
  teksAksiTangga,
  teksEfekTangga,
} from './aksi';
import { aksiGratisTangga, PEMICU_AKSI_GRATIS, type PemicuAksiGratis } from './aksi-gratis';
import type { AturanTangga } from './aturan';
import { aturanEventTangga } from './aturan-event';
import { koinSahM, lamaGiftM, tanggaGiftM, teksKuasaiM } from './dorong';
import { AKSI_M, KIND_MELAYANG, kindMelayangAda, lajurDariKindM } from './melayang';
import { cleanTangga, type DokumenTangga } from './setelan';

type GambarGift = (giftId: number, gift: string) => string | undefined;

/** The id of a board cell's guide row, which is also the `ev` of its gifts. Tiers count from 1. */
const idSelPapan = (tim: Tim, tingkat: number): string => `p-${tim}-${tingkat}`;

/** Like pushes that a free trigger gives in the melayang version. */
const dorongGratisM = (aturan: AturanTangga, pemicu: PemicuAksiGratis): number =>
  ({ like: 1, follow: aturan.followDorong, share: aturan.shareDorong })[pemicu];

/** What a melayang action does when it is run n times; without coins its tier's price counts. */
export function teksAksiM(
  km: unknown,
  n: unknown = 1,
  koin: unknown = 0,
  dokumen: { aturan?: Partial<AturanTangga> } | null = null,
): string {
  if (!kindMelayangAda(km)) return '';
  const aksi = AKSI_M[km];
  const kali = kaliAksi(n);
  // Likes take their steps from the document's rule, so the coins passed in have no effect on
  // them.
  if (aksi.khusus) return teksEfekTangga(aksi.golongan, tanggaLike(dokumen) * kali);
  const aturan = dokumen?.aturan;
  const sah = koinSahM(koin) || aksi.koin;
  const efek = teksEfekTangga(aksi.golongan, tanggaGiftM(aturan, sah) * kali);
  // Repeats multiply the steps and the time of domination alike. One gift of 999 coins reads as
  // 19.980 steps and 3:20.
  return aksi.kuasai ? `${efek} · ${teksKuasaiM(lamaGiftM(sah, aturan?.lajuMaks, aturan) * kali)}` : efek;
}

/**
 * Gives undefined for a gift row, which is how both guides tell gifts from free triggers.
 */
const pemicuBaris = ({ id, tim }: BarisPanduan) =>
  PEMICU_AKSI_GRATIS.find((pemicu) => id === `gratis-${tim}-${pemicu}`);

function panduanLama(dokumen: DokumenTangga, gambar?: GambarGift): BarisPanduan[] {
  return aturanEventTangga.panduan(dokumen, gambar).flatMap((baris) => {
    const pemicu = pemicuBaris(baris);
    if (pemicu) {
      const kind = aksiGratisTangga(dokumen.join, pemicu, baris.tim);
      // An empty kind means that the trigger does nothing for this team, and the empty array makes
      // flatMap drop its row.
      return kind ? [{ ...baris, kind, ket: teksAksiTangga(kind, 1, dokumen) }] : [];
    }
    const event = dokumen.events.find(({ id }) => id === baris.id);
    // When action and count are what the price itself would select, the text shows the steps of
    // the exact price: naik1 for 5 coins gives +67. Otherwise the kit's row stays, as for naik1
    // run twice, which gives +20.
    if (!event || !aksiTanggaSesuaiKoin(event.aksi.kind, event.aksi.n, event.pemicu.koin)) return [baris];
    return [{ ...baris, ket: teksEfekTangga(baris.tim, tanggaDariKoin(event.pemicu.koin)) }];
  });
}

/** The board's gifts as gift rules, of which the shared kit makes rows. */
const eventsPapan = (papan: PapanGift): EventAturan[] =>
  DAFTAR_TIM.flatMap((tim) =>
    papan.gift[tim].flatMap((sel, i) =>
      sel.map((gift) => ({
        id: idSelPapan(tim, i + 1),
        on: true,
        pemicu: { jenis: 'hadiah' as const, ...gift, dari: 1, sampai: 0 },
        aksi: { kind: KIND_TINGKAT_TANGGA[tim][0], n: 1 },
      })),
    ),
  );

function panduanMelayang(dokumen: DokumenTangga, gambar?: GambarGift): BarisPanduan[] {
  // Cleaned here as well, because a document that passes sudahBersih may lack a board or hold an
  // unchecked one.
  const papan = cleanPapan(dokumen.papan);
  return aturanEventTangga.panduan({ ...dokumen, events: eventsPapan(papan) }, gambar).map((baris) => {
    const pemicu = pemicuBaris(baris);
    if (pemicu) {
      const kind = LIKE_TANGGA[baris.tim];
      // A melayang trigger pushes with the team's like, several times over: with 3 steps a like
      // and 10 pushes a follow, the row reads +30. An action chosen for the classic version plays
      // no part.
      return { ...baris, kind, ket: teksAksiM(kind, dorongGratisM(dokumen.aturan, pemicu), 0, dokumen) };
    }
    const i = papan.koin.findIndex((_, sel) => baris.id === idSelPapan(baris.tim, sel + 1));
    if (i < 0) return baris;
    const km = KIND_MELAYANG[baris.tim][i];
    // The dearer of cell and gift counts: a gift of 199 in a cell priced 150 is described with 199
    // coins.
    const koin = Math.max(papan.koin[i], baris.koin);
    return { ...baris, kind: lajurDariKindM(km), nama: AKSI_M[km].label, ket: teksAksiM(km, 1, koin, dokumen) };
  });
}

/**
 * A look at the outer shape that spares a full cleaning; the contents of events, join and rules
 * are not examined.
 */
const sudahBersih = (masuk: unknown): masuk is DokumenTangga =>
  adalahRekam(masuk) &&
  masuk.format === 1 &&
  Array.isArray(masuk.events) &&
  adalahRekam(masuk.join) &&
  adalahRekam(masuk.aturan);

/** The rows of the gift guide: what each gift and each free trigger does in the document's version. */
export function panduanTangga(masuk: unknown, gambar?: GambarGift): BarisPanduan[] {
  const dokumen = sudahBersih(masuk) ? masuk : cleanTangga(masuk);
  return dokumen.aturan.versi === 'melayang' ? panduanMelayang(dokumen, gambar) : panduanLama(dokumen, gambar);
}
