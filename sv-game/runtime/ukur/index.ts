/*
 * Connects the collector, which knows no page, to the browser: frames and link events from the
 * bridge, screen refreshes, long tasks and visibility changes all flow into one open row. A timer
 * closes that row every ten seconds, which also stores it, and sends it over the bridge if there
 * is one. A second timer shows the open row in a corner panel. The returned handle, also kept as a
 * global, reads, exports or clears the rows.
 */
import './panel.css';
import { type JembatanHp, jembatanAktif } from '../jembatan/jembatan-aktif';
import { ambilPenyimpanan, hapusSimpanan } from '../penyimpanan';
import { type BarisUkur, createUkur, type InfoUkur, KUNCI_UKUR } from './pengumpul';
import { bacaHeap, bacaPerangkat, mintaBaterai } from './perangkat';

export { keCsv } from './csv';
export * from './pengumpul';

const TIAP_MS = 10_000;

export interface PegangUkur {
  baris(): BarisUkur[];
  csv(): string;
  /** Downloads the rows and returns how many there are. */
  unduh(jenis?: 'csv' | 'json'): number;
  salin(): Promise<boolean>;
  /** Removes the stored rows; those in memory stay. */
  kosongkan(): void;
}

declare global {
  var SV_UKUR: PegangUkur | undefined;
}

function unduhTeks(isi: string, nama: string, type: string) {
  const alamat = URL.createObjectURL(new Blob([isi], { type }));
  const tautan = document.createElement('a');
  tautan.href = alamat;
  tautan.download = nama;
  tautan.click();
  // The browser may still be reading the address after the click returns, so it is released only
  // later.
  setTimeout(() => URL.revokeObjectURL(alamat), 10_000);
}

async function salinTeks(isi: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(isi);
    return true;
  } catch {
    // Frames and plain http have no clipboard interface; the old command still works there.
  }
  const bidang = document.createElement('textarea');
  bidang.value = isi;
  bidang.style.cssText = 'position:fixed;opacity:0';
  // The field must be in the document to be selected, and is transparent so that it does not show.
  document.body.append(bidang);
  bidang.select();
  const jadi = document.execCommand('copy');
  bidang.remove();
  return jadi;
}

/** Measures how well the game runs on this device and shows it in the corner. */
export function pasangUkur({ hp = jembatanAktif() }: { hp?: JembatanHp } = {}): PegangUkur {
  // The listeners and timers below are never removed, so a second set would count everything
  // twice. A later call gets the first handle and its own bridge is ignored.
  if (globalThis.SV_UKUR) return globalThis.SV_UKUR;

  const penyimpanan = ambilPenyimpanan('localStorage');
  const perangkat = bacaPerangkat();
  let baterai: { level: number; charging: boolean } | undefined;
  // Until the promise settles, rows simply lack the battery fields. The browser keeps the battery
  // object up to date, so each row reads the current level.
  mintaBaterai().then((ada) => {
    baterai = ada;
  });

  function info(): InfoUkur {
    const kanvas = document.querySelector<HTMLCanvasElement>('#kanvas');
    const heapMb = bacaHeap();
    return {
      kanvas: kanvas ? `${kanvas.width}x${kanvas.height}` : '',
      css: kanvas ? `${Math.round(kanvas.clientWidth)}x${Math.round(kanvas.clientHeight)}` : '',
      dpr: Math.round(devicePixelRatio * 10) / 10,
      kualitas: hp?.kualitas ?? '',
      batasFps: hp?.batasFps ?? 0,
      tampak: hp?.tampak !== false,
      terlihat: !document.hidden,
      perangkat,
      ...(heapMb !== undefined && { heapMb }),
      ...(baterai && { baterai: Math.round(baterai.level * 100), cas: baterai.charging }),
    };
  }
  const ukur = createUkur({ penyimpanan, info });

  let bingkaiLalu: number | null = null;
  if (hp) {
    hp.bingkai = (t) => {
      // A frame's time is the distance to the one before, so the first only sets the mark: stamps
      // 1000 and 1016 give one frame of 16 ms.
      if (bingkaiLalu !== null) ukur.frame(t - bingkaiLalu);
      bingkaiLalu = t;
    };
    hp.on('ws', ukur.ws);
  }
  // Counts the browser's own animation frames apart from the game's, so a row shows both rates.
  function hitungLayar() {
    ukur.layar();
    requestAnimationFrame(hitungLayar);
  }
  requestAnimationFrame(hitungLayar);

  if (globalThis.PerformanceObserver?.supportedEntryTypes?.includes('longtask')) {
    new PerformanceObserver((daftar) => {
      for (const { duration } of daftar.getEntries()) ukur.longtask(duration);
    }).observe({ type: 'longtask', buffered: false });
  }

  /** After a hidden stretch the next frame has no predecessor. */
  function catatTampak(nama: string) {
    // Otherwise the whole hidden time would count as one very slow frame and spoil the maximum and
    // the slowest hundredth.
    bingkaiLalu = null;
    ukur.kejadian(nama);
  }
  document.addEventListener('visibilitychange', () => catatTampak(document.visibilityState), true);
  for (const nama of ['freeze', 'resume']) document.addEventListener(nama, () => ukur.kejadian(nama), true);
  addEventListener('pagehide', () => ukur.kejadian('pagehide'), true);
  addEventListener('sv-tampak', () => catatTampak(hp?.tampak === false ? 'tampak0' : 'tampak1'));

  const panel = document.createElement('pre');
  panel.id = 'sv-ukur';
  document.body.append(panel);

  function segarkan() {
    if (panel.hidden) return;
    const { fps, fps1, f50, aksi, ws } = ukur.sekilas();
    const { kualitas, batasFps, kanvas, heapMb } = info();
    // The first element, the time within the row, is skipped. Without a link event the name shows
    // as "-", and a missing or zero code is left out.
    const [, kejadian = '-', kode] = ws ?? [];
    const heap = heapMb === undefined ? '' : `heap ${heapMb} MB · `;
    panel.textContent = [
      `ukur ${fps} fps · 1% ${fps1}`,
      `>50md ${f50} · aksi ${aksi}`,
      `${kualitas || '-'} ${batasFps || '∞'} · ${kanvas}`,
      `${heap}ws ${kejadian} ${kode || ''}`.trimEnd(),
    ].join('\n');
  }
  segarkan();
  setInterval(segarkan, 1_000);

  // Three presses within 1.2 seconds in the top right corner toggle the panel. Presses at 0, 500
  // and 1300 ms do not: at 1300 the first is too old and only two remain.
  let tekan: number[] = [];
  addEventListener(
    'pointerdown',
    ({ clientX, clientY, timeStamp }) => {
      if (clientX < innerWidth * 0.85 || clientY > innerHeight * 0.12) return;
      tekan = [...tekan.filter((waktu) => timeStamp - waktu <= 1_200), timeStamp];
      if (tekan.length < 3) return;
      tekan = [];
      panel.hidden = !panel.hidden;
      // A hidden panel is not refreshed, so its text is old when it reappears.
      segarkan();
    },
    { capture: true, passive: true },
  );

  // Closing the row starts a new one, so the panel's figures begin again from zero here. Without a
  // bridge the row is still stored.
  setInterval(() => {
    const baris = ukur.ringkas();
    hp?.kirimUi({ sv: 'ukur', baris });
  }, TIAP_MS);

  const pegang: PegangUkur = {
    baris: ukur.baris,
    csv: ukur.csv,
    unduh(jenis = 'csv') {
      const baris = ukur.baris();
      // Colons and dots in the time become hyphens to suit file names: 12:30:05.120Z turns into
      // 12-30-05-120Z.
      const nama = `sv-ukur-${new Date().toISOString().replace(/[:.]/g, '-')}.${jenis}`;
      if (jenis === 'json') unduhTeks(JSON.stringify(baris, null, 1), nama, 'application/json');
      else unduhTeks(ukur.csv(), nama, 'text/csv');
      return baris.length;
    },
    salin: () => salinTeks(JSON.stringify(ukur.baris())),
    kosongkan: () => hapusSimpanan(penyimpanan, KUNCI_UKUR),
  };
  globalThis.SV_UKUR = pegang;
  return pegang;
}
