/*
 * Ties the water, the leaks, the crane, the gifts and the clash into one stepped simulation and
 * hands out the calls that drive it from outside. Each step takes the gifts off the bus first,
 * then runs play, intro or result, and reports to the HUD ten times a second at most. The state,
 * the rules and the parts sit in one context object that the other modules change in place. Gifts
 * that come outside play wait in it until the intro ends.
 */
import type { BusGift } from '../../../runtime/bus-gift';
import type { InputGame } from '../../../runtime/input';
import { bersihkanAturanBendungan, PUNCAK_BENDUNGAN } from '../../../shared/bendungan';
import { bulatkan, keRekam, type Rekam } from '../../../shared/bersih/saring';
import { buatAduKuat, tingkatPanas } from '../../bersama/adu';
import { langkahAliran } from '../../bersama/aliran';
import { buatSimpananWin } from '../../bersama/win';
import { DAFTAR_SISI } from '../tetapan';
import { buatBocorBendungan } from './bocor';
import { buatDemo } from './demo';
import { buatDerekBendungan, type KendaliDerek } from './derek';
import { serapBusBendungan, terapkanSemua } from './gift';
import { langkahKartu } from './kartu';
import { keadaanAwal, tampilkanAdu, tulisWin } from './keadaan';
import { pulihkanPotretBendungan, tulisPotretBendungan } from './potret';
import { lamaHasil, langkahHasil, langkahMain, rondeBaru, selesaiAduBendungan } from './ronde';
import type { KonteksBendungan } from './tipe';

export interface OpsiIntiBendungan extends Pick<KonteksBendungan, 'hud' | 'pentas' | 'suara'> {
  input: Pick<InputGame, 'kiri' | 'kanan' | 'jatuh' | 'jatuhBaru'>;
  bus: BusGift;
  demo?: boolean;
}

const DIAM: KendaliDerek = { arah: 0, jatuh: false };
const SELANG_HUD = 0.1;

const tingkatAdu = (meter: number) => tingkatPanas(meter, 2);

/** The rounds of the dam: water, wall, leaks and crane. It runs without a page. */
export function buatIntiBendungan({ input, bus, hud, pentas, suara, demo = false }: OpsiIntiBendungan) {
  const aturan = bersihkanAturanBendungan();
  const simpananWin = buatSimpananWin('sv.bendungan.win', demo);
  const S = keadaanAwal(aturan, simpananWin.baca());
  const bocor = buatBocorBendungan();
  const derek = buatDerekBendungan(bocor, aturan, () => suara?.bunyi('benturan', { T: 3 }));
  // The callbacks use K, which is declared only below. That holds as long as none of them runs
  // while the clash is being built.
  const adu = buatAduKuat({
    sisi: DAFTAR_SISI,
    S,
    ambang: 1,
    tingkat: tingkatAdu,
    boleh: () => aturan.aduKuat,
    onMulai() {
      suara?.bunyi('momen');
      tampilkanAdu(K);
    },
    onNaik: () => suara?.bunyi('naikLv'),
    onSelesai: (menang, meter) => selesaiAduBendungan(K, menang, meter),
  });
  const K: KonteksBendungan = {
    ...{ S, aturan, hud, pentas, suara, simpananWin, bocor, derek, adu },
    ...{ G: {}, waktuMain: 0, aliran: [], tunda: [], kartu: [] },
  };
  const pemain = demo ? buatDemo(K, bus) : null;
  const kendali = { ...DIAM };
  // True once the first banner is out, or a result step or rondeBaru came before it; from then on
  // langkahAyo sends none.
  let spandukTampil = false;
  let ditahan = false;
  let tungguHud = 0;

  function bacaKendali() {
    kendali.arah = Number(input.kanan) - Number(input.kiri);
    // One that has ended since the last frame counts too, and so does a second finger's beside one that holds.
    const baru = input.jatuhBaru > 0;
    // Takes one counted press per step and clears the held mark, so the crane sees a new press
    // even beside a finger that still holds. Two quick taps thus drop two sacks in two steps.
    if (baru) {
      input.jatuhBaru--;
      derek.S.jatuhTekan = false;
    }
    kendali.jatuh = baru || input.jatuh;
    pemain?.bidik(kendali);
    return kendali;
  }

  function langkahAyo(dt: number) {
    if (!spandukTampil) hud.ronde({ ronde: S.ronde });
    spandukTampil = true;
    derek.step(dt, DIAM);
    // While held, the intro's time stands still, but the crane goes on refilling and the gifts go
    // on gathering.
    if (ditahan) return;
    S.ayo -= dt;
    if (S.ayo > 1e-9) return;
    S.ayo = 0;
    // Empties the waiting list in place and applies it as one batch, so the HP gains and losses of
    // all its gifts are added up before the clamp.
    terapkanSemua(K, K.tunda.splice(0));
  }

  function kabariHud() {
    const { fase, sisa, win, hp, air } = S;
    hud.update({
      ...{ fase, sisa, win, hp, air, durasi: aturan.durasi, target: aturan.targetWin, puncak: PUNCAK_BENDUNGAN },
      ...{ slot: derek.S.slot, slotMaks: aturan.slotKarung, isi: derek.S.isi, bidik: derek.S.target !== null },
      laju: S.laju + (fase === 'main' ? aturan.naikAlami : 0),
      bocor: bocor.aktif.length,
      bocorRusak: aturan.bocorRusak,
      jedaSisa: lamaHasil(K) - S.hasilT,
    });
    tampilkanAdu(K);
  }

  function step(dt: number) {
    K.waktuMain += dt;
    serapBusBendungan(K, bus.drain());
    langkahKartu(K, dt);
    pemain?.step(dt);
    // Read after the bus, with the same test that the gifts were judged by. Outside play the flows
    // are not stepped, so what is left of them waits.
    const berlaku = S.fase === 'main' && S.ayo <= 0;
    const laju = berlaku ? langkahAliran(K.aliran, dt) : 0;
    // Follows the true rate smoothly: at 1/120 s it closes a thirtieth of the gap, and from 0.25 s
    // on the whole of it.
    S.laju += (laju - S.laju) * Math.min(1, 4 * dt);
    S.guncang = Math.max(0, S.guncang - 0.9 * dt);
    // Presses made during an intro or a result are dropped, or they would let sacks fall as play
    // begins.
    if (!berlaku) input.jatuhBaru = 0;
    if (berlaku) langkahMain(K, dt, laju, bacaKendali);
    else if (S.fase === 'main') langkahAyo(dt);
    else {
      spandukTampil = true;
      derek.step(dt, DIAM);
      langkahHasil(K, dt);
    }
    bocor.update(dt);
    tungguHud -= dt;
    // The margin absorbs rounding: twelve steps of 1/120 s may leave a tiny rest, which would
    // otherwise delay the report by a step.
    if (tungguHud > 1e-9) return;
    tungguHud = SELANG_HUD;
    kabariHud();
  }

  function atur(pesan: Rekam) {
    const lama: Rekam = aturan;
    // Keeps only values of the type that the rule has now: a text sent for a number is passed over
    // and the old number stays.
    const sejenis = Object.entries(keRekam(pesan.aturan)).filter(
      ([k, isi]) => isi !== null && typeof isi === typeof lama[k],
    );
    // Written into the same object, because the crane and the context hold it and read the rules
    // from it later.
    Object.assign(aturan, bersihkanAturanBendungan({ ...aturan, ...Object.fromEntries(sejenis) }));
    // The streamer's rules always come after the page has started: the first round takes them until it is in play.
    if (S.ronde > 1 || S.ayo <= 0) return;
    Object.assign(S, { sisa: aturan.durasi, air: aturan.airAwal });
    // Fills the crane up to the new number of sacks, which it otherwise took when it was built.
    derek.reset();
  }

  const tertahan = () => K.tunda.reduce((jumlah, { n }) => jumlah + n, 0);

  return {
    ...{ G: K.G, S, bocor, derek, step, atur },
    /** Keeps a round in its intro, until the streamer's rules have come. */
    tahan(on: boolean) {
      ditahan = on;
    },
    status: () => ({
      ...{ ayo: S.fase === 'main' && S.ayo > 0, fase: S.fase, ronde: S.ronde, win: S.win },
      ...{ air: bulatkan(S.air, 2), hp: bulatkan(S.hp, 1), sisa: Math.ceil(S.sisa) },
      ...{ durasi: aturan.durasi, bocor: bocor.aktif.length },
    }),
    rondeBaru() {
      spandukTampil = true;
      // This calls the imported function and not the method itself, since a method's short form
      // adds no name to the scope.
      rondeBaru(K);
    },
    resetWin: () => tulisWin(K, 0),
    bacaSimpan() {
      S.win = simpananWin.baca();
    },
    winManual: (beda: number) => tulisWin(K, S.win + beda),
    tertunda: () => tertahan() + K.aliran.length,
    potret() {
      // Takes in what still lies on the bus, so that gifts sent since the last step are part of
      // the snapshot.
      serapBusBendungan(K, bus.drain());
      return tulisPotretBendungan(K);
    },
    dariPotret: (data: unknown) => pulihkanPotretBendungan(K, data),
    effects: { count: () => K.aliran.length },
    statPanel: () =>
      [
        `air ${S.air.toFixed(2)} m (${S.laju.toFixed(2)} m/dtk)`,
        `HP ${S.hp.toFixed(1)}% · bocor ${bocor.aktif.length}`,
        `sisa ${Math.ceil(S.sisa)} dtk · ronde ${S.ronde} · WIN ${S.win}`,
        `diterapkan ${S.diterapkan} · ditunda ${tertahan()}`,
        `derek x ${derek.S.x.toFixed(1)} · karung ${derek.S.slot}`,
      ].join('\n'),
  };
}
