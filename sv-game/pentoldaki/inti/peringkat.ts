/*
 * Builds each team's ranking for display and keeps it until something changes. `barisan` answers
 * from its store while the team's version stands; otherwise `susun` picks the best by coins, puts
 * the king of `mundur` in front and adds the totals. During a cinematic the coins of gifts held
 * back are counted in, so that a giver rises at once. Whatever alters coins, members, king or
 * phase must raise `versi`, or an old list is shown.
 */
import { buatPeta } from '../../runtime/keadaan/jepit';
import { namaUji } from '../../shared/aturan/penonton';
import { AKSI_PENTOLDAKI, AKSI_TIM_PENTOLDAKI } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import { perTim } from '../../shared/tim';
import { banyakAnggota } from './anggota';
import { pengirimBernama } from './gift';
import type { Mesin } from './mesin';
import { BATAS_INTI } from './tetapan';
import type { AnggotaPentoldaki, KeadaanPentoldaki, PeringkatTimPentoldaki, PerNama } from './tipe';

/** Coins of this round by name that are booked only when their gifts push: the board knows them while a cinematic plays. */
function koinTertunda({ fase, tunda }: KeadaanPentoldaki, tim: Tim): PerNama<number> {
  const koin: PerNama<number> = buatPeta();
  if (fase !== 'sinema') return koin;
  for (const kind of AKSI_TIM_PENTOLDAKI[tim]) {
    for (const { nama, n, bonus = 0 } of pengirimBernama(tunda[kind]?.per ?? {})) {
      // Test senders stay off the board. The `bonus` is taken off the units' worth: three units at
      // 30 with a bonus of 10 count as 80.
      if (!namaUji(nama)) koin[nama] = (koin[nama] ?? 0) + AKSI_PENTOLDAKI[kind].koin * n - bonus;
    }
  }
  return koin;
}

/** The best few in one pass: a team can have thousands of members. */
function teratas(
  anggota: PerNama<AnggotaPentoldaki>,
  banyak: number,
  kecuali: AnggotaPentoldaki | null,
  tertunda: PerNama<number>,
) {
  // A member's place depends on booked and waiting coins together. On a tie the lower `seq` leads,
  // whatever order the names are listed in.
  const koin = (satu: AnggotaPentoldaki) => satu.koin + (tertunda[satu.nama] ?? 0);
  const mendahului = (a: AnggotaPentoldaki, b: AnggotaPentoldaki) =>
    koin(a) > koin(b) || (koin(a) === koin(b) && a.seq < b.seq);
  const daftar: AnggotaPentoldaki[] = [];
  for (const nama in anggota) {
    const satu = anggota[nama];
    if (satu === kecuali) continue;
    let tempat = daftar.length;
    // Climbs from the end of the short list, so the many members who do not beat its last entry
    // cost a single comparison once it is full.
    while (tempat > 0 && mendahului(satu, daftar[tempat - 1])) tempat--;
    // Also covers a length of 0, where nobody gets in.
    if (tempat >= banyak) continue;
    daftar.splice(tempat, 0, satu);
    if (daftar.length > banyak) daftar.pop();
  }
  return daftar;
}

function susun(S: KeadaanPentoldaki, tim: Tim, maks: number): PeringkatTimPentoldaki {
  // A king counts only while he is a member of `mundur` and at least one place is asked for.
  const raja = (tim === 'mundur' && maks > 0 && S.raja && S.anggota.mundur[S.raja.nama]) || null;
  const tertunda = koinTertunda(S, tim);
  // The king takes one of the places: of three, two are left to the others, and he is skipped
  // there so as not to appear twice.
  const urut = teratas(S.anggota[tim], raja ? maks - 1 : maks, raja, tertunda);
  if (raja) urut.unshift(raja);
  const daftar = urut.map((anggota, i) => {
    const { nama, av, koinLive, seq, t } = anggota;
    const koin = anggota.koin + (tertunda[nama] ?? 0);
    // In `maju` the crown goes to the first of the list, provided he has coins; in `mundur` it
    // belongs to the king alone.
    const mahkota = anggota === raja || (tim === 'maju' && i === 0 && koin > 0);
    return { nama, av, koin, koinLive, seq, t, raja: anggota === raja, mahkota };
  });
  const total = banyakAnggota(S, tim);
  return { daftar, total, lebih: Math.max(0, total - daftar.length) };
}

/** The teams' rankings, made again only after a change, and for a large team at most four times a second. */
export function buatPeringkat({ S, versi }: Mesin) {
  const tersimpan = perTim(() => new Map<number, { versi: number; t: number; hasil: PeringkatTimPentoldaki }>());

  function barisan(tim: Tim, batas = S.A.barisanMaks): PeringkatTimPentoldaki {
    // NaN and negative limits become 0 and fractions are cut, so equal lengths share one stored
    // entry.
    const maks = Math.max(0, Math.floor(batas) || 0);
    const lama = tersimpan[tim].get(maks);
    // Callers get the stored object itself and must not change it.
    if (lama?.versi === versi[tim]) return lama.hasil;
    if (lama && S.jumlah[tim] > BATAS_INTI.timBesar && S.now - lama.t < BATAS_INTI.umurPeringkat) return lama.hasil;
    const hasil = susun(S, tim, maks);
    tersimpan[tim].set(maks, { versi: versi[tim], t: S.now, hasil });
    return hasil;
  }

  /** For a restore, which may set the clock back. */
  function lupakan() {
    tersimpan.maju.clear();
    tersimpan.mundur.clear();
  }

  return { barisan, lupakan };
}
