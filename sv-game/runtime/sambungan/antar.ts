/*
 * Turns raw messages from the service into typed ones and hands them to the callbacks of the
 * connection's options. The readers build new objects field by field: texts are cut, numbers are
 * bounded, and a team or a way of joining of the wrong shape becomes undefined. The function that
 * `buatPengantar` returns picks the callback by the message's `t`, and needs the bridge only for
 * the two kinds that are passed on to it.
 */
import { adalahRekam, keRekam, keTeks, rapikanTeks } from '../../shared/bersih/saring';
import type { AnggotaBaru, CaraGabung, MasukMentah, PesanGameMasuk, RingkasTim } from '../../shared/live/pesan';
import { terimaPesanSuara } from '../../shared/suara/berkas';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import { coba } from '../coba';
import type { JembatanHp } from '../jembatan/jembatan-aktif';
import { jepitNilai, NAMA_MAKS, pilihDari, potongTeks } from '../keadaan/jepit';
import type { OpsiSambungan, Perintah, PesanAksi, PesanTim } from './tipe';

/** A viewer's name, without the marks that would turn the text around it. */
export const bacaNama = (nilai: unknown): string =>
  rapikanTeks(keTeks(nilai).replace(/[\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, ''), NAMA_MAKS);

/** Within bounds that no gift comes near: the sums of a game must stay finite. */
function angka(nilai: unknown): number | undefined {
  // Text counts by its leading number: "12 kg" gives 12, while "" gives NaN and so undefined on
  // the next line. Other types, such as true or null, fail `isFinite` as well.
  const hasil = typeof nilai === 'string' ? Number.parseFloat(nilai) : nilai;
  return Number.isFinite(hasil) ? jepitNilai(hasil) : undefined;
}

/** An action whose fields have their types; what is missing or of another type stays away. */
export const bacaAksi = (pesan: MasukMentah<Omit<PesanAksi, 't'>>): PesanAksi => ({
  ...pesan,
  t: 'tn_aksi',
  kind: keTeks(pesan.kind),
  n: angka(pesan.n),
  by: bacaNama(pesan.by),
  ev: keTeks(pesan.ev),
  av: keTeks(pesan.av),
  koin: angka(pesan.koin),
  km: keTeks(pesan.km) || undefined,
  tp: pilihDari(pesan.tp, DAFTAR_TIM, undefined),
  kg: angka(pesan.kg),
  besar: angka(pesan.besar),
});

const ALAMAT_MAKS = 600;

/**
 * Serves both as the list of text fields that `bacaCara` copies and as their greatest lengths; a
 * new text field is entered here.
 */
const PANJANG_CARA = {
  ...{ kataMaju: NAMA_MAKS, kataMundur: NAMA_MAKS, giftMaju: 80, giftMundur: 80 },
  ...{ imgMaju: ALAMAT_MAKS, imgMundur: ALAMAT_MAKS },
};

const bacaOrang = ({ nama, av }: MasukMentah<AnggotaBaru>) => ({
  nama: bacaNama(nama),
  av: potongTeks(av, ALAMAT_MAKS),
});

function bacaAnggota(tim: unknown): PesanTim[Tim] {
  if (!adalahRekam(tim)) return undefined;
  const { n, akhir }: MasukMentah<RingkasTim> = tim;
  // Entries that are no records go before `bacaOrang` takes them apart, since a null among them
  // would throw there. A missing list becomes an empty one.
  return { n: angka(n), akhir: Array.isArray(akhir) ? akhir.filter(adalahRekam).map(bacaOrang) : [] };
}

function bacaCara(cara: MasukMentah<CaraGabung>) {
  // Only fields that were sent are set, so the receiver can tell "komentar is off" from "nothing
  // said about komentar".
  const hasil: PesanTim['cara'] = {};
  if ('komentar' in cara) hasil.komentar = Boolean(cara.komentar);
  if ('likeTiap' in cara) hasil.likeTiap = angka(cara.likeTiap);
  for (const medan of Object.keys(PANJANG_CARA) as (keyof typeof PANJANG_CARA)[]) {
    if (typeof cara[medan] === 'string') hasil[medan] = potongTeks(cara[medan], PANJANG_CARA[medan]);
  }
  return hasil;
}

const bacaBaru = (baru: MasukMentah<AnggotaBaru>): PesanTim['baru'] => ({
  ...bacaOrang(baru),
  id: typeof baru.id === 'number' || typeof baru.id === 'string' ? baru.id : undefined,
  tim: pilihDari(baru.tim, DAFTAR_TIM, undefined),
  cara: potongTeks(baru.cara),
});

/** The teams' message in the same way. Its names are read like an action's, or a member's gifts would make a second one. */
const bacaTim = ({ cara, maju, mundur, baru, ...lain }: PesanGameMasuk<'tn_tim'>): PesanTim => ({
  ...lain,
  t: 'tn_tim',
  cara: adalahRekam(cara) ? bacaCara(cara) : undefined,
  maju: bacaAnggota(maju),
  mundur: bacaAnggota(mundur),
  baru: adalahRekam(baru) ? bacaBaru(baru) : undefined,
});

/** Hands a message to the callback of its kind, then whole to `onPesan`. */
export function buatPengantar(opsi: OpsiSambungan, srv: string, hp: () => JembatanHp | undefined) {
  // `opsi.peran` arrives here without the default that `bukaSambungan` fills in for itself, so an
  // absent role has to count as playing.
  const bermain = opsi.peran !== 'hud';

  function keKait(pesan: PesanGameMasuk) {
    switch (pesan.t) {
      case 'tn_aksi': {
        const aksi = bacaAksi(pesan);
        return opsi.onAksi?.(aksi.kind, aksi.n, aksi.by ?? '', aksi.ev ?? '', aksi.av ?? '', aksi.koin, aksi);
      }
      case 'tn_atur':
        return opsi.onAtur?.(keRekam(pesan.aturan));
      case 'tn_cmd':
        return opsi.onCmd?.(keTeks(pesan.do) as Perintah);
      case 'tn_set':
        return opsi.onSet?.(pesan);
      case 'tn_tim':
        return opsi.onTim?.(bacaTim(pesan));
      case 'tn_kt':
        return opsi.onKt?.(bacaNama(pesan.by), angka(pesan.kt) ?? 0);
      case 'tn_hud_minta':
        return opsi.onMinta?.(angka(pesan.n) ?? 0);
      case 'tn_hud':
        return opsi.onHud?.(pesan);
      case 'suara_bawaan':
      case 'suara_coba':
        if (bermain) terimaPesanSuara(pesan, srv);
        return;
      case 'tn_tunda':
      case 'tn_chat':
        // `hp` is asked again for each message, so the bridge that is active now gets it.
        coba(() => hp()?.pesan(pesan));
    }
  }

  return (pesan: PesanGameMasuk) => {
    // The kind's callback runs first. `onPesan` then gets the message itself, not the copy that
    // `bacaAksi` or `bacaTim` made.
    keKait(pesan);
    opsi.onPesan?.(pesan);
  };
}
