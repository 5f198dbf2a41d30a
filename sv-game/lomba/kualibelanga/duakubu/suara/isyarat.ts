// Which sound each event of the race gets.
import type { Tim } from '../../../../shared/tim';
import { type IntiDuaKubu, JEDA_HITUNG_SIAP_DUAKUBU } from '../../../dua-kubu/inti';
import type { SplashDuaKubu, SutradaraDuaKubu } from '../../../dua-kubu/sutradara';
import { cabutJika } from '../../../mesin/cabut';
import type { KeadaanSuara, MesinSuaraLomba } from '../../../mesin/suara';
import { berupaGelembung, type JenisTahan, jenisTahan, jepitTingkat } from '../tetapan';
import type { SuaraBaru } from './berkas';

// biome-ignore format: by tier
const BUNYI_TINGKAT = [
  'kbKrenyes', 'kbDkHah', 'kbDkBakiak', 'kbDkKipas', 'kbDkSembur', 'kbSoang', 'kbTampah', 'kbDkBel', 'kbKomodo', 'kbDkKapal',
];
const BUNYI_KARTU = ['kbSplash1', 'kbSplash2', 'kbSplash3'];
const BUNYI_TAHAN: Readonly<Record<JenisTahan, { mulai: string; lepas: string }>> = {
  gelembungKecil: { mulai: 'kbDkSembur', lepas: 'kbDkPop' },
  gelembung: { mulai: 'kbDkSembur', lepas: 'kbDkPop' },
  soang: { mulai: 'kbSoang', lepas: 'kbSoang' },
  tampah: { mulai: 'kbTampah', lepas: 'kbTampah' },
  gerobak: { mulai: 'kbSret', lepas: 'kbWuss' },
  komodo: { mulai: 'kbDkDengkur', lepas: 'kbKomodo' },
  kerupuk: { mulai: 'kbDkKerupuk', lepas: 'kbKrenyes' },
};
/** The music's last layer joins when so many seconds are left. */
const DETIK_FINALE = 10;
/** Seconds of each number of the ready countdown. */
const LAMA_ANGKA = 0.9;

/** The engine keeps its music going only for a race; this one gives it none of the classic cues. */
const INTI_BISU = { on: () => () => {} };
const LOMBA_DIAM: KeadaanSuara = {
  fase: 'siap',
  sisa: 0,
  A: { lambatAkhir: 0, skalaLambat: 1 },
  adu: { on: false, lv: 0 },
  host: { keadaan: 'DIAM' },
};

const jatuhTempo = ({ t }: { t: number }, now: number) => t <= now;

/** Returns the step that plays what is due. */
export function pasangIsyaratSuara(
  inti: IntiDuaKubu,
  A: SutradaraDuaKubu,
  mesin: Pick<MesinSuaraLomba, 'pasang' | 'perbarui' | 'musikAkhir'>,
  berkas: Pick<SuaraBaru, 'muat' | 'bunyi'>,
) {
  // Held by reference: the clock and phase below are read from it afresh in each step.
  const { S } = inti;
  // Sounds still to come, with `t` on the core's clock `S.now`; each step takes out those whose
  // time has been reached.
  const jadwal: { t: number; kunci: string; kuat: number }[] = [];
  // The kind of hold each team is under. The release handlers are given just the team, so the
  // matching end sound has to be remembered from `tahan`.
  let penahan: Partial<Record<Tim, JenisTahan>> = {};
  let splash: SplashDuaKubu | null = null;
  let hitungan = -1;

  /** The keys asked for in this step. A flood asks for each by the dozen, and the engine would play one. */
  const diminta = new Set<string>();

  // The first request for a key in a step wins, with its own loudness and pitch; a later one is
  // dropped even if it is louder.
  function bunyi(kunci: string, kuat = 1, nada = 1) {
    if (diminta.has(kunci)) return;
    diminta.add(kunci);
    berkas.bunyi(kunci, { kuat, nada });
  }

  // Queues a sound unless the same key is already due within 0.1 s of that moment. Requests for
  // 5.00 and 5.05 give one sound, while one for 5.20 gives a second.
  function nanti(detik: number, kunci: string, kuat = 1) {
    const t = S.now + detik;
    if (!jadwal.some((satu) => satu.kunci === kunci && Math.abs(satu.t - t) < 0.1)) jadwal.push({ t, kunci, kuat });
  }

  // Forgets the hold first, so a second release finds nothing to play. A bubble pops at once
  // however it ends; another hold sounds 0.25 s later, and then only if it was answered, not when
  // its time ran out.
  function lepaskan(tim: Tim, dibalas: boolean) {
    const jenis = penahan[tim];
    penahan[tim] = undefined;
    if (!jenis) return;
    if (berupaGelembung(jenis)) bunyi(BUNYI_TAHAN[jenis].lepas);
    else if (dibalas) nanti(0.25, BUNYI_TAHAN[jenis].lepas, 0.7);
  }

  function dengarSplash() {
    // Compared by identity: the director's record is polled in each step, and another object means
    // another splash.
    if (A.splash === splash) return;
    splash = A.splash;
    if (!splash || splash.ulang) return;
    const { tingkat, sinema } = splash;
    bunyi(BUNYI_TINGKAT[jepitTingkat(tingkat) - 1]);
    bunyi(tingkat >= 9 ? 'kbSplash5' : 'kbSplash4');
    if (sinema && tingkat === 10) nanti(0.3, 'kbSorak', 0.8);
  }

  function dengarHitungan() {
    // Outside the ready phase, and before its opening delay is over, the number is -1, which also
    // arms the bells for the next countdown. Past the delay, 1 s gives number 1 and 3 s gives 3;
    // there it stays, so the louder, higher bell rings once.
    const lewat = S.fase === 'siap' ? S.faseT - JEDA_HITUNG_SIAP_DUAKUBU : -1;
    const kini = lewat < 0 ? -1 : Math.min(3, Math.floor(lewat / LAMA_ANGKA));
    if (kini !== hitungan && kini >= 0) bunyi('kbBel', kini === 3 ? 1.2 : 0.8, kini === 3 ? 1.5 : 1);
    hitungan = kini;
  }

  mesin.pasang(INTI_BISU, LOMBA_DIAM);
  inti.on('gift', ({ tingkat, splash: besar }) => {
    // A splash gift gets its sounds from `dengarSplash` instead, when the director puts the splash
    // up.
    if (besar) return;
    bunyi(BUNYI_TINGKAT[jepitTingkat(tingkat) - 1], 0.7);
    // Tiers 1 and 2 have a card sound each; from 3 up they share the last one.
    bunyi(BUNYI_KARTU[Math.min(3, tingkat) - 1], 0.8);
  });
  inti.on('tahan', ({ kena, tingkat }) => {
    penahan[kena] = jenisTahan(tingkat);
    nanti(0.35, BUNYI_TAHAN[jenisTahan(tingkat)].mulai, 0.75);
  });
  inti.on('lepas', ({ tim }) => {
    bunyi('kbJepret');
    lepaskan(tim, true);
  });
  inti.on('tahanHabis', ({ tim }) => lepaskan(tim, false));
  inti.on('gabung', () => bunyi('kbPop', 0.6));
  inti.on('adu', () => bunyi('kbJepret'));
  inti.on('salip', () => bunyi('kbSalip'));
  inti.on('hitung', ({ n }) => {
    if (n === DETIK_FINALE) mesin.musikAkhir(true);
    if (n <= 3) bunyi('kbDetak');
    else bunyi('kbBel', 0.5);
  });
  inti.on('akhir', ({ hasil }) => {
    mesin.musikAkhir(false);
    bunyi('kbCekrek');
    nanti(0.8, hasil.seri ? 'kbSeri' : 'kbMenang');
  });
  inti.on('rondeBaru', () => mesin.musikAkhir(false));
  inti.on('siap', () => {
    mesin.musikAkhir(false);
    penahan = {};
  });

  return (dt: number) => {
    berkas.muat();
    dengarSplash();
    dengarHitungan();
    // Due sounds pass the same filter as those of the events since the last step, so the set may
    // be emptied only after this loop.
    for (const { kunci, kuat } of cabutJika(jadwal, jatuhTempo, S.now)) bunyi(kunci, kuat);
    diminta.clear();
    mesin.perbarui(dt);
  };
}
