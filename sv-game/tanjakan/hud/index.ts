/*
 * Assembles the HUD from parts that share one context, k, which holds the look, the overlay
 * settings, the items and the scale. The game calls update once per frame and the other methods on
 * events; most of those pass straight to the part that shows them. Changes of skin, look or editor
 * mode write to k first and then place the widgets again through terapkanLetak. What stays here is
 * the round, the target celebration and the short-lived pops and WIN chips.
 */
import './gaya/index.css';
import type { InputGame } from '../../runtime/input';
import { bulatkan, jepit } from '../../shared/bersih/saring';
import { LETAK_BAWAAN_3D, labelWidget, WIDGET_HUD } from '../../shared/tanjakan/bawaan';
import { bersihkanOverlayTanjakan } from '../../shared/tanjakan/setelan';
import { pasangGayaHud, terapkanGayaHud } from '../../shared/tanjakan/tabel';
import type { HudTanjakan, KeadaanHud, KotakBidang, OpsiHud } from '../tipe';
import { buatAdu } from './adu';
import { buatEfek } from './efek';
import { buatHasil } from './hasil';
import { potongNama, teksRonde } from './ikon';
import { buatKonteksHud, type KonteksHud } from './konteks';
import { terapkanLetakHud } from './letak';
import { buatMeter } from './meter';
import { buatPanelTim } from './panel-tim';
import { buatPapan } from './papan';
import { buatPengumuman } from './pengumuman';
import { buatRedup } from './redup';
import { pasangSentuh } from './sentuh';
import { terapkanTema } from './tema';
import { buatPanelJoin } from './tim';

/**
 * Longest time step in seconds that the parts get to see, so a tab that was paused doesn't make
 * animations leap.
 */
const DT_MAKS = 0.1;
const MAKS_POP = 3;
const LAMA_POP_MS = 950;
const MAKS_CHIP_WIN = 3;
const LAMA_CHIP_WIN_MS = 1900;
const LAMA_CAPAI_MS = 6000;

/** A skin's own icon pictures show once they are there; until then drawings stand in for them. */
function muatIkonKulit(root: HTMLElement, gaya: string) {
  // The class goes first, so drawings show during loading and also when the picture can't be
  // loaded. One picture, that of bensin, vouches for the whole set.
  root.classList.remove('gh-gambar');
  if (!gaya) return;
  const img = new Image();
  img.onload = () => root.classList.toggle('gh-gambar', root.dataset.gh === gaya);
  img.src = new URL(`tanjakan-hud/${gaya}/ikon-bensin.webp`, root.baseURI).href;
}

const bulatKotak = ({ x, y, w, h }: KotakBidang): KotakBidang => ({
  x: bulatkan(x, 3),
  y: bulatkan(y, 3),
  w: bulatkan(w, 3),
  h: bulatkan(h, 3),
});

/**
 * Builds the page-element HUD of tanjakan in an element. `setOverlay` comes next: it places and fills the widgets. An
 * editor's own function is called whenever they have been placed.
 */
export function buatHudTanjakan(
  root: HTMLElement,
  input: Pick<InputGame, 'touch'> | null = null,
  opsi: OpsiHud = {},
  pasangEditor?: (k: KonteksHud, terapkan: () => void) => () => void,
): HudTanjakan {
  // The parts are built in order of need: papan takes adu.aktif, pengumuman takes adu.jalur and
  // redup takes pengumuman.kartu.
  const k = buatKonteksHud(root, opsi);
  // The editor may keep terapkanLetak but must not call it before pasangEditor returns: the
  // function reads laporEditor, which has no value until then and would throw.
  const laporEditor = pasangEditor?.(k, terapkanLetak);
  const meter = buatMeter(k);
  const efek = buatEfek(k);
  const panel = buatPanelTim(k);
  const adu = buatAdu(k);
  const papan = buatPapan(k, adu.aktif);
  const join = buatPanelJoin(k);
  const pengumuman = buatPengumuman(k, adu.jalur);
  const hasil = buatHasil(k);
  const redup = buatRedup(k, pengumuman.kartu);
  const pops = k.el('h-pops');
  const kilat = k.el('h-kilat');
  const wt = k.el('h-wt');
  const hWin = k.el('h-win');
  const wtPop = k.el('wt-pop');
  let sebelum = performance.now();
  // Number 0 means that no round has been announced yet; tulisRonde then leaves the element alone.
  let ronde: [number, string] = [0, ''];
  let jamCapai: ReturnType<typeof setTimeout> | undefined;
  // merayakan is true while the target celebration runs; tertutup remembers that a result covered
  // it and that it is owed again.
  let merayakan = false;
  let tertutup = false;

  function terapkanLetak() {
    terapkanLetakHud(k);
    laporEditor?.();
  }

  // A rebuilt team panel can take up a different box, so the placing has to follow the build.
  function bangunPanel() {
    panel.bangun();
    terapkanLetak();
  }

  function tulisRonde() {
    const [nomor, tema] = ronde;
    if (nomor) k.el('h-ronde').textContent = teksRonde(nomor, tema, k.tampilan);
  }

  function rayakanTarget() {
    merayakan = true;
    k.ulang(wt, 'capai');
    // Without this, the timer of an earlier celebration would end a new one early; each now gets
    // its full 6 seconds.
    clearTimeout(jamCapai);
    jamCapai = setTimeout(() => {
      k.lepas(wt, 'capai');
      merayakan = false;
    }, LAMA_CAPAI_MS);
  }

  pasangSentuh(k, input);
  addEventListener('resize', terapkanLetak);

  return {
    update(s: KeadaanHud) {
      const kini = performance.now();
      // Milliseconds become seconds within 0 to 0.1: a frame after 16 ms gives 0.016, one after 2
      // seconds gives 0.1.
      const dt = Math.min(DT_MAKS, Math.max(0, kini - sebelum) / 1000);
      sebelum = kini;
      // A missing, zero or negative scale is skipped and the last good one stays in use.
      if (Number.isFinite(s.skala) && s.skala > 0) {
        k.skala = s.skala;
        panel.skala(s.skala);
      }
      meter.update(s, dt);
      join.update(s.tim);
      // A state without a car leaves the shown one as it is; only setTampilan passes undefined on
      // purpose.
      if (s.mobil) meter.mobil(s.mobil);
      adu.update(s.adu);
      papan.update(s.papan);
      hasil.update();
      efek.update(s);
      pengumuman.update(s, dt);
      panel.update(dt);
      // These three read boxes: after all that writes, one layout serves them.
      k.tuntaskanUlang();
      pengumuman.updateKartu(dt);
      redup.update(dt);
    },
    orang: pengumuman.orang,
    orangSelesai: pengumuman.orangSelesai,
    toast: pengumuman.toast,
    // Also called with a falsy jadi to take the result away. If a celebration was running when the
    // result came up, the first such call starts it afresh for its full time, even when its timer
    // has run out meanwhile.
    hasil(jadi, win, isi) {
      hasil.hasil(jadi, win, isi);
      // A win reaches the target right before its result hides all widgets: it is celebrated once they are back.
      if (jadi) tertutup = merayakan && k.el('h-hasil').classList.contains('tampil');
      else if (tertutup) {
        tertutup = false;
        rayakanTarget();
      }
    },
    kilat(kuat = 1) {
      // Strength 1 starts at 0.45; strength 2 would give 0.9 and is held at 0.85, so the game
      // stays faintly visible.
      const opacity = Math.min(0.85, 0.45 * kuat);
      kilat.animate([{ opacity }, { opacity: 0 }], { duration: 450, easing: 'ease-out' });
    },
    ronde(nomor, tema) {
      // The second argument says whether this is a real change of round: false for the first round
      // and for a repeat of the same number. It compares with the old value, so ronde may only be
      // overwritten afterwards.
      papan.ronde(nomor, ronde[0] !== 0 && ronde[0] !== nomor);
      ronde = [nomor, tema];
      tulisRonde();
    },
    sorot: panel.sorot,
    pop(teks, x, y, ukuran = 1, kelas = '') {
      // The oldest pop makes room, so a burst of events never shows more than three at once.
      if (pops.childElementCount >= MAKS_POP) pops.firstElementChild?.remove();
      const el = document.createElement('span');
      el.className = `h-pop ${kelas}`.trim();
      el.textContent = teks;
      // x and y are shares of the area, kept off its edges: an x of 0.98 lands at 90%, a y of 0.05
      // at 15%.
      el.style.left = `${jepit(x, 0.1, 0.9) * 100}%`;
      el.style.top = `${jepit(y, 0.15, 0.85) * 100}%`;
      el.style.setProperty('--k', String(ukuran));
      pops.append(el);
      // Removing a pop that has already made room for another does nothing, so the timer needs no
      // cancelling.
      setTimeout(() => el.remove(), LAMA_POP_MS);
    },
    splash: pengumuman.splash,
    belumDibaca: pengumuman.belumDibaca,
    susulkan: pengumuman.susulkan,
    winGift(delta, by = '', win = Number.NaN) {
      const naik = delta > 0;
      for (const el of [wt, hWin]) {
        // Both directions are taken off before one is restarted; otherwise a loss right after a
        // gain would carry both classes.
        k.lepas(el, 'naik', 'turun');
        k.ulang(el, naik ? 'naik' : 'turun');
      }
      if (wtPop.childElementCount > MAKS_CHIP_WIN) wtPop.firstElementChild?.remove();
      const chip = document.createElement('span');
      chip.className = `wt-chip ${naik ? 'plus' : 'minus'}`;
      // The sign is written by hand and the number is made positive: -2 by Ani reads "−2 WIN ·
      // Ani". An empty name drops the dot as well.
      chip.textContent = `${naik ? '+' : '−'}${Math.abs(delta)} WIN${by && ` · ${potongNama(by, 14)}`}`;
      wtPop.append(chip);
      setTimeout(() => chip.remove(), LAMA_CHIP_WIN_MS);
      pengumuman.winGift(delta, by);
      // The default NaN means that the caller gave no new total, and the meter then keeps what it
      // remembers.
      if (Number.isFinite(win)) meter.lupaWin();
    },
    targetCapai: rayakanTarget,
    segarkan: pengumuman.segarkan,
    // The skin is set before theme, meter and announcements are refreshed, so that they already
    // see the new one. The panel comes last, as building it also places all widgets.
    setOverlay(overlay, items) {
      k.overlay = bersihkanOverlayTanjakan(overlay);
      pasangGayaHud(k.overlay.gaya);
      // A missing attribute counts as no skin, so a first call without one loads nothing, and a
      // repeated call with the same skin doesn't fetch the picture again.
      if ((root.dataset.gh ?? '') !== k.overlay.gaya) muatIkonKulit(root, k.overlay.gaya);
      terapkanGayaHud(root, k.overlay.gaya);
      // Without a list the former items stay, so the overlay can be changed alone.
      if (Array.isArray(items)) k.items = items;
      terapkanTema(k);
      meter.segarkanTema();
      pengumuman.segarkanTema();
      bangunPanel();
    },
    setMomen: redup.setMomen,
    setEditor(aktif) {
      // Past this line the wanted state differs from the present one, which is why a plain toggle
      // is enough.
      if (root.classList.contains('editor') === Boolean(aktif)) return;
      root.classList.toggle('editor');
      terapkanLetak();
    },
    // Hidden widgets are listed too, with null in place of a box, so the keys are the same in each
    // answer.
    kotakWidget: () => ({
      arah: k.arah(),
      kotak: Object.fromEntries(
        WIDGET_HUD.map((id) => [id, k.terlihat(id) ? bulatKotak(k.kotak(k.bungkus[id])) : null]),
      ),
    }),
    terapkanLetak,
    // Hands out copies: a caller that changes them doesn't touch the HUD's own state.
    keadaan: () => ({ ronde: [...ronde], hasil: [...hasil.argumen()] }),
    setTampilan(tampilan) {
      // Any value other than '2.5d', even an unknown one, means the 3D look.
      const baru = tampilan === '2.5d' ? '2.5d' : '3d';
      const lama = k.tampilan;
      k.tampilan = baru;
      const kata = k.el('h-tembok-kata');
      // A mirror learns only later whether the 2.5D look is that of the side view.
      if (baru === lama && kata.textContent === k.kataTembok()) return;
      kata.textContent = k.kataTembok();
      k.bungkus.tembok.querySelector('.w-label')!.textContent = labelWidget('tembok', baru);
      // The meter has to forget the car it last drew before it is asked to draw again, as the car
      // itself may be the same in both looks.
      meter.mobil.lupa();
      meter.mobil(undefined);
      efek.segarkan();
      adu.segarkanGambar();
      tulisRonde();
      bangunPanel();
    },
    // Getters, because k.tampilan and k.overlay are replaced later; plain properties would keep
    // the values from when the HUD was built.
    get tampilan() {
      return k.tampilan;
    },
    get overlay() {
      return k.overlay;
    },
    LETAK: LETAK_BAWAAN_3D,
  };
}
