/*
 * Runs the boat race as a simulation that draws nothing itself: gifts arrive through the bus,
 * strokes and helm from the caller, and whatever is seen or heard leaves through hud, pentas and
 * suara. The parts share one context, K, and the caller holds the same S and s, so these are
 * changed in place and not replaced. The caller advances everything with step, which takes in
 * gifts, moves the scenes, then moves the race unless a scene stops it.
 */
import type { BusGift } from '../../../runtime/bus-gift';
import { coba } from '../../../runtime/coba';
import { saringUrlHttps } from '../../../runtime/keadaan/jepit';
import type { Acak } from '../../../shared/acak';
import { bulatkan, keRekam, type Rekam } from '../../../shared/bersih/saring';
import { bersihkanAturanPacu, DAFTAR_SISI_PACU, type SisiPacu } from '../../../shared/pacu';
import type { MesinSuara } from '../../../shared/suara/mesin';
import { buatAduKuat, tingkatPanas } from '../../bersama/adu';
import { alirkan, langkahAliran } from '../../bersama/aliran';
import { buatSimpananWin } from '../../bersama/win';
import { KUNCI_WIN_PACU } from '../tetapan';
import { buatDemo } from './demo';
import { buatFase } from './fase';
import { samakanTotal, terimaGift } from './gift';
import { buatIramaPacu, type TombolIrama } from './irama';
import { buatKayu } from './kayu';
import { keadaanAwal, lamaIntro, sebarkanAturan, segarkanHud, tampilkanAdu, tiapSisi, tulisWin } from './keadaan';
import { buatMeterPanggil } from './meter-panggil';
import { pulihkanPotretPacu, tulisPotretPacu } from './potret';
import { buatReguPendukung } from './regu';
import type { HudLomba, KonteksLomba, PentasLomba } from './tipe';

export interface OpsiIntiPacu {
  bus: BusGift;
  hud: HudLomba;
  pentas: PentasLomba;
  demo?: boolean;
  suara?: Pick<MesinSuara, 'bunyi'> | null;
  acak?: Acak;
}

/** Metres that each side must push for a clash, and the largest lead at which one begins. */
const BATAS_ADU_PACU = { ambang: 6, dekat: 60 };
const CEPAT_ADU = 1.25;
const SELANG_HUD = 0.1;
/** A streamer who has not pressed for so many seconds is not playing, and is not told of misses. */
const DIAM = 3;
const KT_MAKS = 5000;

/** The rules of the boat race; they run without a page. */
export function buatIntiPacu({ bus, hud, pentas, demo = false, suara, acak = Math.random }: OpsiIntiPacu) {
  const s = bersihkanAturanPacu();
  const win = buatSimpananWin(KUNCI_WIN_PACU, demo);
  const S = keadaanAwal(s, win.baca());
  const bunyi: KonteksLomba['bunyi'] = (nama, opsi) => suara?.bunyi(nama, opsi);
  const kemudi = { sentuh: 0, tombol: 0 };
  // With minus infinity the silence since the last press counts as endless, so beats that merely
  // pass are not reported before the first real stroke.
  let tekanTerakhir = Number.NEGATIVE_INFINITY;
  let tungguHud = 0;

  const irama = buatIramaPacu({
    onNilai(nilai, combo, _k, tombol) {
      if (!tombol && K.tampak.jam - tekanTerakhir > DIAM) return;
      hud.nilai(nilai, combo, Math.round(100 * irama.bonus()));
      // A miss has to return here: it can set the combo to 0, which divides by 10 as well and
      // would play the reward sound.
      if (nilai === 'meleset') return bunyi('meleset');
      bunyi('pas', { sempurna: nilai === 'sempurna' });
      if (combo % 10 === 0) bunyi('naikLv');
    },
  });

  const regu = buatReguPendukung({
    tim: DAFTAR_SISI_PACU,
    onNaik(tim, { nama, lv }) {
      // Restoring a snapshot can lift supporters through levels they had already reached; these
      // must not be celebrated twice.
      if (K.memulihkan) return;
      pentas.kilau(tim, nama, lv);
      if (lv < 4) return;
      hud.naik({ tim, nama, lv });
      bunyi('naikLv');
    },
  });

  const adu = buatAduKuat<SisiPacu>({
    sisi: DAFTAR_SISI_PACU,
    S,
    ambang: BATAS_ADU_PACU.ambang,
    tingkat: (meter) => tingkatPanas(meter, 12),
    boleh: () => s.aduKuat && Math.abs(S.gap) <= BATAS_ADU_PACU.dekat,
    onMulai() {
      irama.cepat(CEPAT_ADU);
      bunyi('momen');
      tampilkanAdu(K);
    },
    onNaik: () => bunyi('naikLv'),
    // The tempo goes back to normal whatever the outcome. Without a winner the panel just closes;
    // otherwise the winning side gets bonusAdu per cent of the metres, spread over two seconds, so
    // 30 m at 25 per cent pays 7.5 m.
    onSelesai(menang, meter) {
      irama.cepat(1);
      if (!menang) return hud.adu(null);
      const bonus = (meter * s.bonusAdu) / 100;
      alirkan(K.aliran[menang], bonus, 2);
      hud.aduSelesai({ menang, bonus, persen: s.bonusAdu });
      bunyi('pemenang', { bonus: bonus > 0 });
    },
  });

  const panggil = buatMeterPanggil({ tim: DAFTAR_SISI_PACU });
  const K: KonteksLomba = {
    ...{ S, s, hud, pentas, win, irama, regu, panggil, adu, bunyi },
    G: {},
    tampak: { jam: 0, sembur: 0, isyarat: null },
    kt: new Map(),
    ktBaru: new Set(),
    aliran: tiapSisi(() => []),
    tunda: [],
    jamMain: 0,
    kartu: null,
    memulihkan: false,
  };
  const fase = buatFase(K);
  const kayu = buatKayu(K, acak);
  const langkahDemo = demo ? buatDemo(K, bus, tekan) : null;
  sebarkanAturan(K);

  // Before the start a press only cuts the intro short; the countdown still runs. While a scene
  // stops the race a press is ignored, so it cannot count as a miss.
  function tekan(tombol: TombolIrama, susul = 0) {
    if (S.fase === 'siap') S.introT = 0;
    if (S.fase !== 'main' || S.jeda) return;
    tekanTerakhir = K.tampak.jam;
    hud.tekanTombol(tombol);
    irama.tekan(tombol, susul);
  }

  function serap() {
    const daftar = bus.drain();
    // The bus has let go of them: a fault with one gift must not cost those behind it.
    if (daftar) for (const entri of daftar) coba(() => terimaGift(K, entri));
    // This runs at every call, even without new gifts, because totals may have been waiting for
    // the countdown's held gifts to be applied.
    samakanTotal(K);
  }

  function step(dt: number) {
    serap();
    langkahDemo?.(dt);
    // The scenes advance outside the pause check below, since a scene has to go on for its pause
    // to end. Gifts were taken in before, so they count during a pause too.
    K.tampak.isyarat = hud.sinema.update(dt);
    S.jeda = hud.sinema.jeda;
    S.guncang = Math.max(0, S.guncang - 0.9 * dt);
    S.tabrakT = Math.max(0, S.tabrakT - dt);
    if (!S.jeda) {
      // The flows advance only here, so a gift's remaining metres wait with the race during a
      // pause. Both sides become one signed push: 5 for kawan and 2 for lawan give 3.
      fase.step(
        dt,
        langkahAliran(K.aliran.kawan, dt) - langkahAliran(K.aliran.lawan, dt),
        kemudi.sentuh + kemudi.tombol,
      );
      kayu.step(dt);
    }
    tungguHud -= dt;
    // The tolerance absorbs rounding: after twelve steps of 1/120 s a sliver of the 0.1 s may be
    // left, which would delay the refresh by a step.
    if (tungguHud > 1e-9) return;
    tungguHud = SELANG_HUD;
    segarkanHud(K);
  }

  function atur(pesan: Rekam) {
    const lama: Rekam = s;
    // Equality means that the countdown has not begun to run. It must be tested before the
    // assignment below, which overwrites the old hitungMulai.
    const belumHitung = S.fase === 'siap' && S.siapT === s.hitungMulai;
    // A value whose type differs from the present rule's is dropped, and that rule stays as it
    // was: the text "140" does not change a numeric bpm.
    const sejenis = Object.entries(keRekam(pesan.aturan)).filter(
      ([kunci, nilai]) => typeof nilai === typeof lama[kunci],
    );
    Object.assign(s, bersihkanAturanPacu({ ...s, ...Object.fromEntries(sejenis) }));
    if (belumHitung) Object.assign(S, { siapT: s.hitungMulai, introT: Math.min(S.introT, lamaIntro(s)) });
    // A race that has begun is rowed to its own end.
    if (S.fase === 'siap') S.panjang = s.panjang;
    sebarkanAturan(K);
  }

  function koinPenonton(nama: string, total: number) {
    if (!nama || !(total > 0)) return;
    K.kt.set(nama, total);
    K.ktBaru.add(nama);
    // Setting a known name again keeps its place in the Map, so the first key is the name that was
    // added earliest, not the one silent for longest. A call adds at most one name, so removing
    // one is enough.
    const [tertua] = K.kt.keys();
    if (K.kt.size > KT_MAKS) K.kt.delete(tertua);
  }

  const tertunda = () => K.tunda.reduce((jumlah, { n }) => jumlah + n, 0);

  function statPanel() {
    const { I } = irama;
    const meter = (g: SisiPacu) => `${g} ${panggil.isi(g)}/${panggil.target()} (${panggil.kali(g)}×)`;
    return [
      `Kawan ${S.posK.toFixed(1)} m · ${S.lajuK.toFixed(1)} m/dtk`,
      `Lawan ${S.posL.toFixed(1)} m · ${S.lajuL.toFixed(1)} m/dtk`,
      `Irama ${s.kesulitan} · combo ${I.combo} · tenaga ${Math.round(100 * I.tenaga)}% · laju +${Math.round(100 * irama.bonus())}%`,
      `Ketukan sempurna ${I.sempurna} · pas ${I.pas} · meleset ${I.meleset}`,
      `Lomba ${S.ronde} · ${S.fase} · WIN ${S.win} · diterapkan ${S.diterapkan} · antre ${tertunda()}`,
      `Panggil ${meter('kawan')} · ${meter('lawan')}`,
    ].join('\n');
  }

  return {
    ...{ S, s, G: K.G, irama, regu, panggil, tampak: K.tampak, kayu: kayu.daftar },
    ...{ step, serap, tekan, atur, koinPenonton, tertunda, statPanel },
    rondeBaru: fase.rondeBaru,
    tahan: fase.tahan,
    kemudiSentuh(arah: number) {
      kemudi.sentuh = arah;
    },
    kemudiTombol(arah: number) {
      kemudi.tombol = arah;
    },
    gabung({ nama, tim, av }: { nama?: unknown; tim?: unknown; av?: unknown }) {
      if (!nama) return;
      regu.tambah(tim === 'mundur' ? 'lawan' : 'kawan', String(nama), 0, saringUrlHttps(av));
      K.ktBaru.add(String(nama));
    },
    status: () => ({
      fase: S.fase,
      ronde: S.ronde,
      win: S.win,
      posK: Math.round(S.posK),
      posL: Math.round(S.posL),
      panjang: S.panjang,
      kesulitan: s.kesulitan,
      combo: irama.I.combo,
      tenaga: bulatkan(irama.I.tenaga, 2),
    }),
    winManual: (delta: number) => tulisWin(K, S.win + delta),
    resetWin: () => tulisWin(K, 0),
    bacaSimpan() {
      S.win = win.baca();
    },
    potret() {
      // Gifts still in the bus are not part of K; taking them in first puts them into the
      // snapshot, or a reload would lose them.
      serap();
      const potret = tulisPotretPacu(K, s);
      return potret && { ...potret, kayu: kayu.potret() };
    },
    dariPotret(data: unknown) {
      if (!pulihkanPotretPacu(K, data)) return false;
      kayu.pulihkan(keRekam(data).kayu);
      return true;
    },
  };
}

export type IntiPacu = ReturnType<typeof buatIntiPacu>;
