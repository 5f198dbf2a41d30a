import { AKSI_ZOMBI, FOLLOW_ZOMBI, lamaJedaZombi, meterAksiZombi, TIM_ZOMBI } from '../../shared/zombi';
import { INFO_AKSI_ZOMBI, type InfoAksiZombi } from '../aksi';
import type { EventGift, GiftLepas, PetaNama } from '../inti';
import { jenisGratisZombi } from '../inti/gratis';
import { pengirim, ringkasNama } from '../inti/nama';
import type { PentasZombi } from './tipe';

// How a gift shows: as cards, as a scene, and in the cheer of its team.

const TINGKAT_SORAK = 3;

/** A card for each of the senders; the first one counts the pause down. */
function tampilkanKartu(
  { S, splash, avatar }: PentasZombi,
  { kind, tim, tingkat }: InfoAksiZombi,
  per: PetaNama,
  jeda: number,
  keadaan: { ditunda: boolean; jalan: boolean },
) {
  const meter = meterAksiZombi(S.aturan, AKSI_ZOMBI[kind]);
  let sisaJeda = jeda;
  for (const [nama, n] of per) {
    splash.tampil({ kind, tim, tingkat, meter, n, nama, av: avatar.dari(nama), jeda: sisaJeda, ...keadaan });
    sisaJeda = 0;
  }
}

function mulaiAdegan(
  { aksi, kamera, avatar }: PentasZombi,
  { kind, n, nama }: Pick<GiftLepas, 'kind' | 'n' | 'nama'>,
  jeda: number,
  ditunda: boolean,
) {
  const { tim, tingkat } = INFO_AKSI_ZOMBI[kind];
  // Who takes over a running pause joins its scene.
  const awal = jeda >= lamaJedaZombi(tingkat);
  const adegan = aksi[tim].mulai(kind, { n, nama, av: avatar.dari(nama), tingkat, ditunda, awal });
  if (jeda > 0) kamera.mulaiAksi(adegan.kamera, jeda);
}

/** A follow pushes like so many likes, but its scene and sound are its own, and those of one. */
function mulaiAdeganGift(
  pentas: PentasZombi,
  gift: Pick<GiftLepas, 'kind' | 'tim' | 'n' | 'ikut' | 'nama'>,
  jeda: number,
  ditunda: boolean,
) {
  const { kind, tim, n, ikut, nama } = gift;
  if (ikut > 0) {
    const orang = Math.max(1, Math.round(ikut / pentas.S.aturan.followDorong));
    mulaiAdegan(pentas, { kind: FOLLOW_ZOMBI[TIM_ZOMBI[tim].golongan], n: orang, nama }, jeda, ditunda);
  }
  if (n > ikut) mulaiAdegan(pentas, { kind, n: n - ikut, nama }, jeda, ditunda);
}

function soraki({ pendukung }: PentasZombi, { tim, tingkat, khusus }: InfoAksiZombi) {
  if (!khusus && tingkat >= TINGKAT_SORAK) pendukung.sorak(tim);
}

/** A gift has come in. */
export function tampilkanGiftZombi(pentas: PentasZombi, gift: EventGift) {
  const { splash, avatar, kamera } = pentas;
  const { kind, tim, n, ditunda, gabung = false, jeda = 0 } = gift;
  const info = INFO_AKSI_ZOMBI[kind];
  for (const siapa in gift.per) avatar.ingat(siapa, gift.per[siapa].av);
  const { nama, per } = ringkasNama(kind, pengirim(gift));
  if (info.khusus) {
    for (const [siapa, banyak] of per) {
      splash.kartuLike({
        nama: siapa,
        av: avatar.dari(siapa),
        n: banyak,
        tim,
        jenis: jenisGratisZombi(gift, siapa),
        ditunda,
      });
    }
  } else tampilkanKartu(pentas, info, per, jeda, { ditunda, jalan: false });
  mulaiAdeganGift(pentas, { ...gift, nama }, jeda, ditunda && !gabung);
  if (ditunda) return;
  kamera.getar(jeda > 0 ? 0.05 : 0.1 + 0.4 * Math.min(1, (info.tingkat + Math.log2(1 + n)) / 10));
  soraki(pentas, info);
}

/** Gifts that had to wait now run, with a pause of so many seconds or with 0. */
export function tampilkanJalanZombi(pentas: PentasZombi, lepas: GiftLepas, jeda: number) {
  const info = INFO_AKSI_ZOMBI[lepas.kind];
  if (!info.khusus) tampilkanKartu(pentas, info, lepas.per, jeda, { ditunda: false, jalan: true });
  mulaiAdeganGift(pentas, lepas, jeda, false);
  soraki(pentas, info);
}

/** Shows the pause that a restored round stands in. */
export function lanjutkanJedaZombi(pentas: PentasZombi) {
  const { fase, jeda, jedaKind: kind, jedaNama: nama, antreJeda } = pentas.S;
  if (fase !== 'main' || jeda <= 0 || !kind) return;
  const n = antreJeda.find((entri) => entri.kind === kind && !entri.tampil)?.n ?? 1;
  const { tim } = AKSI_ZOMBI[kind];
  tampilkanJalanZombi(pentas, { kind, tim, n, ikut: 0, nama, per: new Map([[nama, n]]) }, jeda);
}
