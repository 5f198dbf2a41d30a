import type { ReactNode } from 'react';
import { ambilDefinisiGame, type IdGameWeb } from '../../inti/model-game/definisi';
import { pindahRute } from '../../inti/rute/pindah-desktop';
import { pakaiKeadaan } from '../../inti/toko';
import { ambilDataKesiapan, keadaanKesiapan } from '../../inti/toko/data-kesiapan';
import { KotakSiapLive } from '../bersama/siap-live';
import { PanelJendelaGame, type PropsPanelJendelaGame } from '../jendela/panel';
import { BagianKartu } from '../kartu';
import { TEKS_UJI_TANPA_STATISTIK } from '../uji/panggil';
import type { KeadaanJendela } from './item';
import { cekKesiapanLive, type ItemKesiapan } from './kesiapan-game';

const KUNCI_UMUM = ['server', 'tiktok'];

/**
 * What is missing may be on this very page: the window's button is pressed there, and the rules come into view. Where it
 * asks whether the live's game may be replaced, only a click on itself says yes.
 */
function keTempatnya(rute: string, kunci: string) {
  if (rute !== location.hash) return pindahRute(rute);
  const jendela = kunci === 'jendela';
  const cari = jendela ? '.jg-tombol .btn.utama' : 'section[aria-label="Aturan main"]';
  const tempat = document.querySelector<HTMLElement>(cari);
  tempat?.scrollIntoView({ block: jendela ? 'center' : 'start' });
  if (jendela && !tempat?.classList.contains('yakin')) tempat?.click();
}

interface PropsKotakSiapGame {
  id: IdGameWeb;
  kesiapan: (jendela: KeadaanJendela) => ItemKesiapan[];
}

/** What every live needs, then the game's own items. */
function KotakSiapGame({ id, kesiapan }: PropsKotakSiapGame) {
  const data = pakaiKeadaan(ambilDataKesiapan);
  const umum = cekKesiapanLive(keadaanKesiapan(data), id).items.filter(({ key }) => KUNCI_UMUM.includes(key));
  const game = { name: ambilDefinisiGame<IdGameWeb>(id).nama };
  return <KotakSiapLive r={{ game, items: [...umum, ...kesiapan(data)] }} onGo={keTempatnya} />;
}

export interface PropsBagianJendela extends Omit<PropsPanelJendelaGame, 'gid' | 'children'>, PropsKotakSiapGame {
  gambarSiap: string;
  gambarCoba: string;
  /** The test panel. */
  children: ReactNode;
}

/** The game's window with the cards "Siap live?" and "Coba gift" under it. */
export const BagianJendela = ({ id, kesiapan, gambarSiap, gambarCoba, children, ...panel }: PropsBagianJendela) => (
  <div className="sk-halaman">
    <PanelJendelaGame gid={id} {...panel}>
      <BagianKartu gambar={gambarSiap} judul="Siap live?">
        <KotakSiapGame id={id} kesiapan={kesiapan} />
      </BagianKartu>
      <BagianKartu gambar={gambarCoba} judul="Coba gift" info={TEKS_UJI_TANPA_STATISTIK}>
        {children}
      </BagianKartu>
    </PanelJendelaGame>
  </div>
);
