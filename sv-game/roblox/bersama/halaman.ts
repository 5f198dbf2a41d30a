import { buatElemen } from '../../runtime/elemen';
import { paskanKartu } from '../../runtime/hud/paskan-kartu';
import { bacaPesanInduk, kirimKeInduk } from '../../runtime/jembatan/induk';
import { bukaSambungan } from '../../runtime/sambungan';
import type { Rekam } from '../../shared/bersih/saring';
import type { PesanGameMasuk } from '../../shared/live/pesan';
import { type Arah, pasangBentuk, pilihBentuk } from './bentuk-halaman';

// What both overlay pages do: lie over a capture of the game and hear the service (`mode=hud`), or show themselves in a
// frame of the control app. A demo runs while no live does.

interface GameOverlay {
  readonly GAME: string;
  readonly NAMA: string;
  readonly WIDGET: readonly string[];
}

export interface OpsiOverlay {
  /** The style variable that holds the size unit. */
  unit: string;
  /** The preview's stage when the address asks for none. */
  panggung: Arah;
}

/** What a page does with its messages, which come here as they were sent. */
export interface PenerimaOverlay {
  tangga(tangga: unknown): void;
  /** The live has begun or ended. */
  live(nyala: boolean): void;
  /** These two come only during a live. */
  efek(efek: Rekam): void;
  papan(papan: Rekam): void;
  hasil(hasil: Rekam): void;
  /** The parent page asks for one pop of the demo. */
  coba(): void;
}

export interface HalamanOverlay {
  readonly root: HTMLElement;
  /** The widgets that the address asks for; none means all. */
  readonly hanya: readonly string[];
  /** One widget stands alone in the corner. */
  readonly satu: boolean;
  readonly live: boolean;
  /** Runs a step of the demo every so many ms, and once after `awalMs`, except during a live. It gets the page's age. */
  demo(langkah: (detik: number) => void, tiapMs: number, awalMs?: number): void;
  /** Opens the link to the service, or that to the parent page. */
  sambungkan(penerima: PenerimaOverlay): void;
}

/** A widget's place on the page. */
export function buatSlot(id: string): HTMLElement {
  const slot = buatElemen('div', 'w');
  slot.dataset.w = id;
  return slot;
}

/** Ends what is fading, so that the demo's invented names do not linger over a live. */
function tuntaskanPeralihan(root: HTMLElement) {
  for (const gerak of root.getAnimations({ subtree: true })) if (gerak instanceof CSSTransition) gerak.finish();
}

export function bukaOverlay(q: URLSearchParams, game: GameOverlay, opsi: OpsiOverlay): HalamanOverlay {
  const siaran = q.get('mode') === 'hud';
  const hanya = [...new Set(q.get('w')?.split(','))].filter((id) => game.WIDGET.includes(id));
  const bentuk = pilihBentuk(siaran, hanya.length, q.get('kartu') === '1');
  const layar = q.get('layar');
  const root = document.querySelector<HTMLElement>('#hud')!;
  const dimuat = performance.now();
  let live = false;

  document.documentElement.classList.add('tanpa-latar');
  document.querySelector('#kanvas')?.remove();
  document.title = `Sorvani · ${siaran ? 'Overlay' : 'Pratinjau overlay'} ${game.NAMA}`;
  pasangBentuk(root, bentuk, opsi.unit, layar === 'tegak' || layar === 'datar' ? layar : opsi.panggung);

  function demo(langkah: (detik: number) => void, tiapMs: number, awalMs?: number) {
    const jalan = () => live || langkah((performance.now() - dimuat) / 1000);
    setInterval(jalan, tiapMs);
    if (awalMs !== undefined) setTimeout(jalan, awalMs);
  }

  function terima(penerima: PenerimaOverlay, pesan: PesanGameMasuk) {
    if (pesan.t === 'lr_tangga') penerima.tangga(pesan);
    else if (pesan.t === 'lr_efek' && live) penerima.efek(pesan);
    else if (pesan.t === 'lr_papan' && live) penerima.papan(pesan);
    else if (pesan.t === 'lr_hasil' && !pesan.lama) penerima.hasil(pesan);
    else if (pesan.t === 'lr_live' && Boolean(pesan.live) !== live) {
      live = !live;
      penerima.live(live);
      if (live) tuntaskanPeralihan(root);
    }
  }

  function dengarLayanan(penerima: PenerimaOverlay) {
    const token = q.get('t');
    if (!token) return;
    const srv = q.get('srv') || location.origin;
    bukaSambungan({ srv, token, peran: 'hud', game: game.GAME, onPesan: (pesan) => terima(penerima, pesan) });
  }

  function dengarInduk(penerima: PenerimaOverlay) {
    addEventListener('message', (kejadian) => {
      const pesan = bacaPesanInduk(kejadian);
      if (pesan?.sv === 'lr-tangga') penerima.tangga(pesan.tangga);
      else if (pesan?.sv === 'lr-coba') penerima.coba();
    });
    if (bentuk === 'kartu') {
      const slot = [...root.querySelectorAll<HTMLElement>('.w')].find(({ dataset }) => dataset.w === hanya[0]);
      paskanKartu(root, { cari: () => slot, lapor: (w, h) => kirimKeInduk({ sv: 'lr-ukuran', w, h }) });
    }
    kirimKeInduk({ sv: 'lr-siap' });
  }

  return {
    root,
    hanya,
    satu: bentuk === 'satu' || bentuk === 'kartu',
    get live() {
      return live;
    },
    demo,
    sambungkan: siaran ? dengarLayanan : dengarInduk,
  };
}
