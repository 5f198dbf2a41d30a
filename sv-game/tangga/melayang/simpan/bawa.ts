import { jepitNilaiBulat, NAMA_MAKS, potongTeks, saringUrlHttps } from '../../../runtime/keadaan/jepit';
import { podiumTimDariDaftar } from '../../../shared/aturan/penonton';
import { adalahRekam } from '../../../shared/bersih/saring';
import { koinSahM } from '../../../shared/tangga/dorong';
import {
  AKSI_M,
  kindMelayangAda,
  kindMelayangDariKoin,
  kindMelayangDariLama,
  timSahM,
} from '../../../shared/tangga/melayang';
import { DAFTAR_SISI } from '../../../shared/tangga/sisi';
import { TANPA_NAMA } from '../../inti/keadaan-awal';
import type { IntiMelayang } from '../../inti/melayang';
import { ROSTER_MAKS_M } from '../../inti/roster';
import { bacaDaftar } from '../../inti/saring-potret';
import type { KeadaanInti, PodiumRondeM } from '../../inti/tipe';
import { kindMelayangDariLajur } from '../../lajur';
import type { BawaanVersi } from '../../simpan/bawa';
import { bacaPerSisi, rondeDariBawa, sisaDariBawa } from '../../simpan/buka';
import type { SisaBawa } from '../../simpan/kemas';

const TEMPAT_PODIUM = 6;

/** A classic kind becomes the action that its coins buy here. For "" the core chooses. */
function idMelayang({ km, kind, koin }: Required<SisaBawa>): string {
  if (kindMelayangAda(km)) return km;
  const penerus = kindMelayangDariLama(kind);
  if (!penerus) return kindMelayangDariLajur(kind);
  const aksi = AKSI_M[penerus];
  return aksi.khusus ? penerus : kindMelayangDariKoin(koinSahM(koin) || aksi.koin, aksi.golongan);
}

function podiumDariBawa(isi: unknown, S: KeadaanInti): PodiumRondeM | null {
  if (S.rayakan <= 0 || !adalahRekam(isi) || !Array.isArray(isi.tiga)) return null;
  const tempat = bacaDaftar(isi.tiga, ({ nama, koin, tim, av }) => ({
    ...{ nama: potongTeks(nama, NAMA_MAKS), koin: jepitNilaiBulat(koin, 0, 0) },
    ...{ tim: timSahM(tim) || 'maju', av: saringUrlHttps(av) },
  }));
  const bernama = tempat.filter(({ nama }) => nama !== '').slice(0, TEMPAT_PODIUM);
  const tim = podiumTimDariDaftar(bernama.map((satu, t) => ({ ...satu, t })));
  return {
    jenis: isi.jenis === 'kalah' ? 'kalah' : 'menang',
    ...{ ronde: jepitNilaiBulat(isi.ronde, S.ronde), tiga: [...tim.maju, ...tim.mundur], tim },
    ...{ kuasaiBawa: bacaPerSisi(isi.kuasaiBawa), t: S.now },
  };
}

/** The round's senders join the side that they pushed for, NAIK when both. Of too many, the most generous do. */
function isiRoster(inti: IntiMelayang) {
  const { top, roster, now } = inti.S;
  const koin = new Map<string, number>();
  for (const sisi of DAFTAR_SISI) {
    for (const [nama, sumbangan] of Object.entries(top[sisi])) {
      sumbangan.t = now;
      if (nama !== TANPA_NAMA) koin.set(nama, (koin.get(nama) ?? 0) + sumbangan.koin);
    }
  }
  for (const [nama, jumlah] of [...koin].sort((a, b) => b[1] - a[1]).slice(0, ROSTER_MAKS_M)) {
    if (!roster[nama]) inti.setTim(nama, nama in top.naik ? 'maju' : 'mundur');
    if (roster[nama]) roster[nama].koin += jumlah;
  }
}

/** Puts a carried round into a fresh core, and answers how many pushes that took. */
export function terapkanBawaMelayang(inti: IntiMelayang, { data, aturan }: BawaanVersi): number {
  const { S } = inti;
  Object.assign(S, rondeDariBawa(data, inti.atur(aturan)));
  S.podium = podiumDariBawa(data.podium, S);
  S.kuasaiBawa = bacaPerSisi(data.kuasaiBawa);
  isiRoster(inti);
  return sisaDariBawa(data.sisa).filter((sisa) => inti.terimaLanjut({ ...sisa, km: idMelayang(sisa) })).length;
}
