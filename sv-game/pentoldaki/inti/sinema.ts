import { ikutPatungan, lebihDariSemua } from '../../runtime/terbesar';
import { AKSI_PENTOLDAKI } from '../../shared/pentoldaki';
import { kabarkan, type Mesin } from './mesin';
import { pilihSinemaPentoldaki, SINEMA_PENTOLDAKI, TOLERANSI, varianSinemaPentoldaki } from './tetapan';
import type { GiftSinemaPentoldaki, IsiSinemaPentoldaki, KeadaanPentoldaki, SinemaPentoldaki } from './tipe';

type SisiSinema = Omit<GiftSinemaPentoldaki, 'tim'>;

/** A copy for an event: the cinematic goes on changing. */
function isiSinema({ t0, antre, ...isi }: SinemaPentoldaki): IsiSinemaPentoldaki {
  return { ...isi, lawan: isi.lawan && { ...isi.lawan } };
}

export function mulaiSinema(mesin: Mesin, gift: GiftSinemaPentoldaki) {
  const { S } = mesin;
  const varian = varianSinemaPentoldaki(gift.tim, S.pos, S.A.panjang);
  S.fase = 'sinema';
  S.faseT = 0;
  S.sinema = { ...gift, varian, duel: false, lawan: null, t0: S.now, lama: SINEMA_PENTOLDAKI.lama, antre: null };
  kabarkan(mesin, { t: 'sinemaMulai', ...isiSinema(S.sinema) });
}

/**
 * Adds a gift. The highest tier's kind shows, with the units of that kind and the name of who has given most of them; the
 * others are told as so many more givers.
 */
function kumpulkan(tujuan: SisiSinema, { kind, n, by, av, koin }: SisiSinema) {
  const naik = AKSI_PENTOLDAKI[kind].tingkat - AKSI_PENTOLDAKI[tujuan.kind].tingkat;
  const { per = [[tujuan.by, tujuan.koin]] } = tujuan;
  const patungan = { nama: tujuan.by, per: new Map(per.map(([nama, nilai]) => [nama, naik > 0 ? 0 : nilai])) };
  if (naik === 0) tujuan.n += n;
  else if (naik > 0) Object.assign(tujuan, { kind, n });
  if (ikutPatungan(patungan, by, naik < 0 ? 0 : koin)) Object.assign(tujuan, { by, av });
  tujuan.per = [...patungan.per];
}

function perpanjang(sinema: SinemaPentoldaki, detik: number) {
  sinema.lama = Math.min(SINEMA_PENTOLDAKI.maks, sinema.lama + detik);
}

/** What a side's gifts of the kind that shows have cost. */
const koinSisi = ({ koin, per = [['', koin]] }: SisiSinema) => per.reduce((jumlah, [, nilai]) => jumlah + nilai, 0);

/** A big gift during a cinematic joins it, answers it, or waits to follow it. */
function susul(mesin: Mesin, sinema: SinemaPentoldaki, gift: GiftSinemaPentoldaki) {
  const { tim, ...jawaban } = gift;
  const sempat = mesin.S.now - sinema.t0 <= SINEMA_PENTOLDAKI.jendelaDuel + TOLERANSI;
  if (tim === sinema.tim) {
    kumpulkan(sinema, gift);
    perpanjang(sinema, SINEMA_PENTOLDAKI.gabung);
    const { kind, n, by, av, per } = sinema;
    kabarkan(mesin, { t: 'sinemaGabung', tim, kind, n, by, av, per });
  } else if (sempat && sinema.lawan) {
    kumpulkan(sinema.lawan, gift);
    kabarkan(mesin, { t: 'sinemaGabung', tim, ...sinema.lawan, lawan: true });
  } else if (sempat) {
    sinema.duel = true;
    sinema.lawan = jawaban;
    perpanjang(sinema, SINEMA_PENTOLDAKI.duel);
    kabarkan(mesin, { t: 'sinemaDuel', ...isiSinema(sinema) });
  } else if (sinema.antre) kumpulkan(sinema.antre, gift);
  else {
    sinema.antre = { ...gift };
    kabarkan(mesin, { t: 'sinemaAntre', ...gift });
  }
}

export function mintaSinema(mesin: Mesin, gift: GiftSinemaPentoldaki) {
  const { S } = mesin;
  if (S.fase === 'sinema' && S.sinema) return susul(mesin, S.sinema, gift);
  const bentuk = pilihSinemaPentoldaki({ fase: S.fase, sinematik: S.A.sinematik, sejak: S.now - S.sinemaAkhir });
  if (bentuk === 'penuh') mulaiSinema(mesin, gift);
  else if (bentuk === 'singkat') kabarkan(mesin, { t: 'sinemaSingkat', ...gift });
}

export const sinemaHabis = ({ sinema, now, A }: KeadaanPentoldaki): boolean =>
  !sinema || now - sinema.t0 >= sinema.lama - TOLERANSI || A.sinematik !== 'penuh';

/** The race goes on, its pushes and hops with the time that they had left. */
export function tutupSinema(mesin: Mesin) {
  const { S } = mesin;
  const { sinema } = S;
  const jeda = sinema ? Math.max(0, S.now - sinema.t0) : 0;
  for (const dorong of S.dorong) dorong.akhir += jeda;
  S.host.lompatT0 = S.host.lompatT0.map((t) => t + jeda);
  S.fase = 'main';
  S.faseT = 0;
  S.sinema = null;
  // One that follows another has begun at the very moment when that ended.
  S.sinemaBeruntun = 1 + (sinema?.t0 === S.sinemaAkhir ? S.sinemaBeruntun : 0);
  S.sinemaAkhir = S.now;
  kabarkan(mesin, { t: 'sinemaSelesai', tim: sinema?.tim ?? '', n: sinema?.n ?? 0, duel: sinema?.duel ?? false });
}

/**
 * What has waited for a cinematic follows it without the usual gap, but does not keep the race from going on: after a follower
 * only a gift that outdoes it has one too, and is the last.
 */
export function susulkan(mesin: Mesin, selesai: SinemaPentoldaki) {
  const { antre, lawan } = selesai;
  const { sinemaBeruntun, A } = mesin.S;
  if (!antre || A.sinematik !== 'penuh') return;
  const terbesar = lebihDariSemua(koinSisi(antre), koinSisi(selesai) + (lawan ? koinSisi(lawan) : 0));
  if (sinemaBeruntun < (terbesar ? 3 : 2)) mulaiSinema(mesin, antre);
  else mintaSinema(mesin, antre);
}
