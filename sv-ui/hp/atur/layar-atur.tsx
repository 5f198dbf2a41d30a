import './layar-atur.css';
import { useState } from 'react';
import { Ikon } from '../../icons';
import { daftarGameHp, gamePengendaliRoblox } from '../../inti/katalog/game-hp';
import type { InfoGame } from '../../inti/katalog/katalog-game';
import { buatRuteHp, ruteKembali, type TabAturGame } from '../../inti/rute';
import { pakaiKeadaan } from '../../inti/toko';
import { KepalaHp, KosongHp, SegmenHp } from '../../kit/hp';
import { CatatanKecil } from '../../kit/hp/catatan-kecil';
import { asalSesi, cekSesiJalan } from '../../sambungan/live/sesi-hp';
import { PERISTIWA_LOMPAT_ULANG } from '../../setelan/bersama/lompat';
import { CatatanDikunciLive } from '../../setelan/hp/gambar-baris';
import { bolehUrutGift } from '../../setelan/hp/model-baris';
import { bayarGratis } from '../../setelan/hp/model-gratis';
import {
  AksiGratisHp,
  GiftTimHp,
  RuteAksiGame,
  RuteAturanMain,
  RuteJendelaAturan,
  RuteSuaraGame,
  SuaraGameHp,
} from '../../setelan/rute';
import { pakaiSetelanGame } from '../../setelan/toko';
import { TEKS_HP } from '../../teks/teks-hp';
import {
  CIP_ATUR_HP,
  type CipAturHp,
  catatanAturHp,
  cipAturHp,
  LABEL_CIP_ATUR_HP,
  type TabAtasAtur,
  tabAturHp,
  tabAturHpTerlihat,
  tabTerkunciHp,
} from './tab';

// One game's settings on the phone: tabs over the desktop's pages, and over the panels that the phone has of its own.

interface Tempat {
  game: InfoGame;
  atas: TabAtasAtur;
  cip: CipAturHp | '';
}

const ruteAtur = (id: string, tab: string) => buatRuteHp('game', id, 'atur', tab);

function Navigasi({ game: { id }, atas, cip }: Tempat) {
  const sesiHp = pakaiKeadaan((keadaan) => cekSesiJalan(keadaan) && asalSesi(keadaan) === 'hp');
  const tab = tabAturHpTerlihat(sesiHp, id);
  const daftarCip = atas === 'aksi' ? cipAturHp(id) : [];
  if (tab.length < 2 && !daftarCip.length) return null;
  return (
    <nav className="hp-atur-nav kontrol-jump" aria-label="Bagian pengaturan game">
      {tab.length > 1 && (
        <SegmenHp
          label="Tab pengaturan"
          pilihan={tab}
          nilai={atas}
          href={(ke) => ruteAtur(id, ke === 'aksi' ? 'gift' : ke)}
        />
      )}
      {daftarCip.length > 0 && (
        <div className="hp-atur-cip">
          {daftarCip.map((ke) => (
            <a
              key={ke}
              href={ruteAtur(id, ke)}
              aria-current={ke === cip ? 'page' : undefined}
              // The address stays the same, so the page would not hear of this tap.
              onClick={() => ke === cip && dispatchEvent(new Event(PERISTIWA_LOMPAT_ULANG))}
            >
              {LABEL_CIP_ATUR_HP[ke]}
            </a>
          ))}
        </div>
      )}
    </nav>
  );
}

function HalamanAksi({ game, cip, tab }: Omit<Tempat, 'atas'> & { tab?: TabAturGame }) {
  // Without chips the whole page shows; the home's "Donasi" still opens it at that part.
  const sub = cip && cipAturHp(game.id).length ? CIP_ATUR_HP[cip] : tab === 'donasi' ? tab : '';
  return <RuteAksiGame game={game} route={{ scope: 'game', game: game.id, page: 'aksigame', sub }} />;
}

interface PropsDaftarGift {
  game: InfoGame;
  urut: boolean;
  onUrut: (on: boolean) => void;
}

/** The phone's own list, with the whole page folded away under it. */
function DaftarGift({ game, urut, onUrut }: PropsDaftarGift) {
  const [lengkap, aturLengkap] = useState(false);
  return (
    <>
      <GiftTimHp id={game.id} urut={urut} onUrut={onUrut} logo={game.logo} />
      {!urut && (
        <button type="button" className="hp-atur-lipat" aria-expanded={lengkap} onClick={() => aturLengkap(!lengkap)}>
          <span>
            <b>{TEKS_HP.aturUbahLengkap}</b>
            <small>{TEKS_HP.aturUbahLengkapIsi}</small>
          </span>
          <Ikon name="chevron" size={18} />
        </button>
      )}
      {lengkap && !urut && (
        <>
          <CatatanKecil>{catatanAturHp('gift')}</CatatanKecil>
          <HalamanAksi game={game} cip="gift" />
        </>
      )}
    </>
  );
}

function IsiTab({ game, atas, cip, tab }: Tempat & { tab: TabAturGame }) {
  const { id } = game;
  const panel = tabTerkunciHp(id, atas, cip);
  if (panel === 'gratis') return <AksiGratisHp id={id} />;
  if (panel === 'suara') return <SuaraGameHp game={game} />;
  if (atas === 'suara')
    return <RuteSuaraGame game={game} route={{ scope: 'game', game: id, page: 'suaragame', sub: '' }} />;
  if (atas === 'aksi') return <HalamanAksi game={game} cip={cip} tab={tab} />;
  // These games have their rules on one page with their window.
  return id === 'tanjakan' || gamePengendaliRoblox(id) ? (
    <RuteJendelaAturan game={game} />
  ) : (
    <RuteAturanMain game={game} />
  );
}

function AturGame({ game, tab, kembali }: { game: InfoGame; tab: TabAturGame; kembali: string }) {
  const { id } = game;
  const { atas, cip } = tabAturHp(id, tab);
  const { data } = pakaiSetelanGame(id);
  // What was chosen on one tab ends with it; the page itself stays, so that a chip only scrolls it.
  const [mode, aturMode] = useState({ tab, urut: tab === 'urut' });
  if (mode.tab !== tab) aturMode({ tab, urut: tab === 'urut' });
  const aturUrut = (urut: boolean) => aturMode({ tab, urut });
  const daftar = cip === 'gift' && tab !== 'donasi' && !bolehUrutGift(id, data);
  // The sounds stay open while a live of this phone runs, and a game in Roblox has no such live.
  const terbuka = atas === 'suara' || gamePengendaliRoblox(id);
  const dikunci = !terbuka && (cip === 'gift' || tabTerkunciHp(id, atas, cip) === 'gratis');
  const tanggaSaja = data !== null && bayarGratis(id, data.aturan) === 'dorongan';
  const catatan = terbuka ? TEKS_HP.aturTetapTerbuka : catatanAturHp(cip, atas === 'aksi', tanggaSaja);

  const ubahUrutan = daftar && !mode.urut && (
    <button type="button" className="btn kecil" onClick={() => aturUrut(true)}>
      <Ikon name="urutkan" size={16} />
      {TEKS_HP.urutUbah}
    </button>
  );
  return (
    <>
      <KepalaHp judul={game.name} ikon={game.logo} kembali={kembali} kanan={ubahUrutan} bantuan={false} />
      <Navigasi game={game} atas={atas} cip={cip} />
      <main
        className="hp-isi hp-atur"
        data-tab={cip || atas}
        data-game={id}
        data-bagian={cip ? CIP_ATUR_HP[cip] : atas}
        data-jenis={atas}
      >
        {dikunci ? <CatatanDikunciLive /> : <CatatanKecil>{catatan}</CatatanKecil>}
        {daftar ? (
          <DaftarGift key={tab} game={game} urut={mode.urut} onUrut={aturUrut} />
        ) : (
          <IsiTab game={game} atas={atas} cip={cip} tab={tab} />
        )}
      </main>
    </>
  );
}

export function LayarAturAksiHp({ id, tab }: { id: string; tab: TabAturGame }) {
  const game = pakaiKeadaan((keadaan) => daftarGameHp(keadaan).find((satu) => satu.id === id));
  const kembali = ruteKembali({ layar: 'game', id, tab });
  if (game) return <AturGame key={id} game={game} tab={tab} kembali={kembali} />;
  return (
    <>
      <KepalaHp judul="Atur aksi" kembali={kembali} bantuan={false} />
      <main className="hp-isi">
        <KosongHp gambar="./hp/galat.webp" judul={TEKS_HP.gameTidakUntukHp} />
      </main>
    </>
  );
}
