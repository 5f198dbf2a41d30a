import { adalahPesanGame, type PesanGameMasuk } from '../../../shared/live/pesan';
import { DAFTAR_TIM } from '../../../shared/tim';
import type { FaseRonde, PerTim } from '../../tipe';
import { muatAvatar } from '../gambar/avatar';
import { RENDER_25 } from '../render';
import {
  bersihkanGo,
  bersihkanNamaHost,
  bersihkanPendukung,
  bersihkanPodium,
  type KeadaanGo,
  type PendukungTim,
  type PeringkatPodium,
} from './bersihkan';
import { buatGoDemo, type GoDemo, majukanGoDemo } from './demo-go';

export interface PodiumTim extends PerTim<PeringkatPodium[]> {
  /** Of team `maju`. */
  hasil: 'menang' | 'kalah';
  /** Seconds since it came. */
  t: number;
  /** For the view: its cue has been played. */
  bunyi: boolean;
}

export interface KeadaanPanggung {
  hostNama: string;
  pendukung: PendukungTim;
  /** The view time at which the supporters came. */
  pendukungT: number;
  podium: PodiumTim | null;
  go: KeadaanGo | null;
  goDemo: GoDemo | null;
}

export interface OpsiPesanPanggung {
  S: { readonly fase: FaseRonde; readonly aturan: { readonly jedaHasil?: number } };
  tampilan: '2.5d' | '2d';
  bunyi(isyarat: string): void;
  /** The rules' `go` block, which the core does not keep. */
  aturanGo(): unknown;
  /** False refuses a demonstration. */
  bolehDemo?(): boolean;
  /** A podium has come: the time to paint ahead what it will show. */
  saatPodium?(podium: PodiumTim): void;
}

export interface PesanPanggung {
  readonly st: KeadaanPanggung;
  /** Sees every message of the service, and takes its own. */
  pesan(pesan: unknown): void;
  /** Once a frame, whether or not anything is drawn: a hidden element has to end too. */
  perbarui(dt: number): void;
  /** The vote to draw; a demonstration hides the service's. */
  goKini(): Readonly<KeadaanGo> | null;
  /** The podium while it is its time, and how long it stays from its message on. */
  podiumKini(): PodiumTim | null;
  lamaPodium(): number;
  /** Drops vote, demonstration and podium. */
  bersihkan(): void;
}

const LAMA_HASIL_GO = 3.2;
/** A podium may come just before the result phase, and waits so long for it. */
const TUNGGU_PODIUM = 1;

/** What the service says of the show around a round: the host's name, the supporters, the podium and the GO vote. */
export function buatPesanPanggung(opsi: OpsiPesanPanggung): PesanPanggung {
  const { S, tampilan, bunyi } = opsi;
  const st: KeadaanPanggung = {
    hostNama: '',
    pendukung: bersihkanPendukung({}),
    pendukungT: 0,
    podium: null,
    go: null,
    goDemo: null,
  };

  function terimaPodium(pesan: PesanGameMasuk<'tn_podium'>) {
    const hasil = pesan.hasil === 'kalah' ? 'kalah' : 'menang';
    const podium: PodiumTim = { ...bersihkanPodium(pesan), hasil, t: 0, bunyi: false };
    st.podium = podium;
    st.pendukung = bersihkanPendukung({});
    for (const tim of DAFTAR_TIM) for (const { av } of podium[tim]) muatAvatar(av);
    opsi.saatPodium?.(podium);
  }

  function terimaGo(pesan: PesanGameMasuk<'tn_go'>) {
    const lama = st.go;
    const baru = bersihkanGo(pesan);
    st.go = baru;
    if (baru?.fase === 'hitung' && baru.id !== lama?.id) bunyi('tnGo');
    else if (baru?.fase === 'jalan' && lama?.fase === 'hitung') bunyi('tnPeluit');
    else if (baru?.fase === 'menang') bunyi('tnJuara');
  }

  function terimaPerintah(perintah: unknown) {
    if (perintah === 'go_batal') st.goDemo = null;
    if (perintah !== 'go_mulai' || opsi.bolehDemo?.() === false) return;
    st.goDemo = buatGoDemo(opsi.aturanGo());
    bunyi('tnGo');
  }

  function pesan(isi: unknown) {
    if (!adalahPesanGame(isi)) return;
    switch (isi.t) {
      case 'tn_host':
        st.hostNama = bersihkanNamaHost(isi.nama);
        return;
      case 'tn_pendukung':
        st.pendukung = bersihkanPendukung(isi, tampilan === '2d' ? 0 : undefined);
        st.pendukungT = RENDER_25.waktu;
        return;
      case 'tn_podium':
        return terimaPodium(isi);
      case 'tn_go':
        return terimaGo(isi);
      case 'tn_cmd':
        return terimaPerintah(isi.do);
    }
  }

  const lamaPodium = () => S.aturan.jedaHasil || 9;
  const podiumKini = () => (st.podium && S.fase === 'hasil' && st.podium.t <= lamaPodium() ? st.podium : null);

  function majukanGo(go: KeadaanGo, dt: number) {
    go.tAkhir += dt;
    if (go.fase === 'jalan') go.sisa = Math.max(0, go.sisa - dt);
    else if (go.fase !== 'hitung' && go.tAkhir > LAMA_HASIL_GO) st.go = null;
  }

  function perbarui(dt: number) {
    if (st.goDemo) {
      if (!majukanGoDemo(st.goDemo, dt, tampilan)) st.goDemo = null;
    } else if (st.go) majukanGo(st.go, dt);
    if (!st.podium) return;
    st.podium.t += dt;
    if (!podiumKini() && st.podium.t > TUNGGU_PODIUM) st.podium = null;
  }

  return {
    st,
    pesan,
    perbarui,
    goKini: () => st.goDemo ?? st.go,
    podiumKini,
    lamaPodium,
    bersihkan() {
      st.go = st.goDemo = st.podium = null;
    },
  };
}
