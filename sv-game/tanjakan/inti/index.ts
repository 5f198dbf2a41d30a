/*
 * Builds the game's core by joining the modules for gifts, pushes, rounds, wins and snapshots
 * around one shared state, S and G. Time comes in by two ways: step moves the rules on, while
 * render takes gifts from the bus, updates the waiting actions and lets the view draw. The view's
 * hooks live in L, which the modules receive empty and which is filled before the first round
 * starts.
 */
import type { EntriBusGift } from '../../runtime/bus-gift';
import { coba } from '../../runtime/coba';
import { pisahTanpaWin } from '../gift-win';
import type { EfekInti, IntiTanjakan, KaitTampilan, KonteksInti, OpsiInti, RuangInti } from '../tipe';
import { buatAduKuat } from './adu';
import { buatAktorAksi } from './aktor';
import { buatAntrePendorong } from './antre-pendorong';
import { buatPengatur } from './aturan';
import { buatAliranDorong } from './dorong';
import { jagaKait } from './jaga-kait';
import { KALIBRASI_DORONG } from './kalibrasi';
import { buatKeadaanHud } from './keadaan-hud';
import { buatLangkah } from './langkah';
import { buatPapanPendorong } from './papan';
import { buatPemulih } from './pulihkan';
import { buatAlurRonde } from './ronde';
import { buatKeadaanRonde, buatRuang } from './ruang';
import { buatTerapkan } from './terapkan';
import { buatPenghitungWin } from './win';

/** The game's rules at work. A view draws what happens here and decides nothing. */
export function buatIntiTanjakan(
  opsi: OpsiInti,
  buatKait: (konteks: KonteksInti) => KaitTampilan = () => ({}),
): IntiTanjakan {
  const { bus, input, demo = false, tema } = opsi;
  const S = buatKeadaanRonde();
  const L: KaitTampilan = {};
  // These closures look up terapkan when they are called, because it is built further down and
  // needs G itself. Calling one of them before that line has run would throw.
  const G: RuangInti = buatRuang(S, opsi, {
    apply: (...isi) => terapkan.apply(...isi),
    hantam: (...isi) => terapkan.hantam(...isi),
    meterAksi: (...isi) => terapkan.meterAksi(...isi),
  });

  const antre = buatAntrePendorong(G, L);
  const adu = buatAduKuat(G, L, antre);
  const papan = buatPapanPendorong(G);
  const aktor = buatAktorAksi(G, L, { antre, adu, papan });
  const effects: EfekInti = {
    trigger: aktor.trigger,
    bersihkan() {
      // The waiting gifts are collected before the view clears its own things, and go back to the
      // caller, who decides whether they act again.
      const tertunda = [...aktor.bersihkan(), ...antre.bersihkan()];
      G.badaiDatang = 0;
      L.bersihkan?.();
      return tertunda;
    },
    tertunda: () => [...aktor.tertunda(), ...antre.tertunda()],
    count: () => aktor.count() + antre.count(),
    adu,
    papan,
    aktor: aktor.aktor,
    kendaraan: antre.perJenis,
    pendorong: antre,
    panaskanSatu: () => L.panaskanSatu?.() === true,
  };
  const win = buatPenghitungWin(G, L, demo);
  const alur = buatAlurRonde({ G, L, antre, adu, papan, effects, win });
  const aliran = buatAliranDorong(G, { suka: papan.suka, akhiri: alur.akhiri });
  const terapkan = buatTerapkan(G, aliran, win);
  const { keadaanHud, status } = buatKeadaanHud(G, L, adu, papan);
  const { potret, dariPotret, susulkan } = buatPemulih({ G, L, antre, adu, papan, effects, win, alur, bus, ambilGift });

  /** The bus has let go of them: a fault with one gift must not cost those behind it. */
  function picu(entri: EntriBusGift) {
    for (const { kind, n, names, ev, per, koin } of pisahTanpaWin(entri, S.win)) {
      coba(() => aktor.trigger(kind, n, names, ev, per, null, false, koin));
    }
  }

  /** Lets the gifts act that came since the last frame, those held back by a result first. */
  function ambilGift() {
    // splice empties the list before the first gift acts, so an entry held back meanwhile lands in
    // the list anew and is not lost.
    if (S.antreBus.length > 0) S.antreBus.splice(0).forEach(picu);
    bus.drain()?.forEach((entri) => {
      // Counted before it acts, so that tertunda, which is masuk less diterapkan, does not drop
      // below zero when a gift acts at once.
      S.masuk += entri.n;
      picu(entri);
    });
  }

  function render(dt: number) {
    if (!G.car) return;
    // During a result the gifts stay on the bus, but actions already under way go on and the view
    // is still drawn.
    if (S.fase !== 'hasil') {
      susulkan();
      ambilGift();
    }
    aktor.update(dt);
    antre.update(dt);
    adu.update(dt);
    L.gambar?.(dt);
  }

  const konteks: KonteksInti = {
    G,
    S,
    L,
    antre,
    adu,
    papan,
    aktor,
    effects,
    keadaanHud,
    gayaFinish: alur.gayaFinish,
    // A getter, as G.car can change after this object is built; a copied value would stay at what
    // it was then.
    get car() {
      return G.car;
    },
    get track() {
      return G.track;
    },
    get jeriken() {
      return G.jeriken;
    },
  };
  // Fills the same object that the modules already hold; a new object would not reach them. It
  // must come before alur.mulai, or the first round would start without the view's hooks.
  Object.assign(L, jagaKait(buatKait(konteks)));
  // A tema of 3.7 sets S.ronde to 2. Zero, a missing value or one below 1 leaves the round number
  // alone.
  if (tema && tema >= 1) S.ronde = Math.floor(tema) - 1;
  alur.mulai();

  return {
    step: buatLangkah({ G, L, input, aliran, alur, effects }),
    render,
    frame: render,
    G,
    S,
    effects,
    inti: konteks,
    keadaanHud,
    get car() {
      return G.car;
    },
    get track() {
      return G.track;
    },
    A: KALIBRASI_DORONG,
    atur: buatPengatur({ G, L, adu, papan, alur, win }),
    status,
    // Ends just a running round, so a second call cannot overwrite a result. Whatever is not
    // 'menang' counts as a loss.
    akhiri(hasil, alasan) {
      if (S.fase === 'main') alur.akhiri(hasil === 'menang' ? 'menang' : 'kalah', alasan);
    },
    rondeBaru: alur.ganti,
    resetWin: win.reset,
    // The tertunda wins come off after the stored state is read and before the target is checked,
    // so that the check sees the lowered count.
    bacaSimpan(tertunda = 0) {
      win.baca();
      S.win -= tertunda;
      win.periksaTarget(true);
    },
    winManual: (delta) => win.ubah(delta),
    tertunda: () => S.masuk - S.diterapkan,
    potret,
    dariPotret,
  };
}
