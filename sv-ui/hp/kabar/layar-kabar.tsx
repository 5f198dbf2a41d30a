/*
 * Draws the news screen: the card for phone notices, then the items or an empty state. The list is
 * collected anew at each render from the store and the phone's status, and once it is drawn an
 * effect marks its ids as seen. A button on an item carries a target string, which `bukaTujuan`
 * turns into an outside link, an action or a route.
 */
import './kabar.css';
import { useEffect, useState } from 'react';
import { Ikon } from '../../icons';
import { buatRuteHp } from '../../inti/rute';
import { ambilKeadaan, pakaiKeadaan } from '../../inti/toko';
import { KepalaHp, KosongHp } from '../../kit/hp';
import { bukaRute } from '../../kit/hp/navigasi';
import { TEKS_HP } from '../../teks/teks-hp';
import { bukaTautanLuar } from '../host/jembatan-ponsel';
import { mintaIzinNotifikasi } from '../perangkat/izin-notifikasi';
import { pakaiStatusPonsel } from '../perangkat/status-ponsel';
import { type ItemKabar, kumpulkanKabar, tandaiKabarDilihat } from './daftar';
import { bukaHalamanUnduh, KartuPemberitahuanHp } from './kartu-pemberitahuan';

function bukaTujuan(to: string): void {
  if (to.startsWith('https://')) void bukaTautanLuar(to);
  else if (to === 'unduh') bukaHalamanUnduh();
  else if (to === 'notifikasi') void mintaIzinNotifikasi();
  else bukaRute(to);
}

const BarisKabar = ({ nada, judul, isi, aksi }: ItemKabar) => (
  <li className={`hp-kartu hp-kabar nada-${nada}`}>
    <span className="hp-kabar-ikon">
      <Ikon name={nada === 'awas' ? 'peringatan' : 'info'} size={20} />
    </span>
    <div>
      <b>{judul}</b>
      {isi && <p>{isi}</p>}
      {aksi && (
        <button type="button" className="btn kecil" onClick={() => bukaTujuan(aksi.to)}>
          {aksi.label}
        </button>
      )}
    </div>
  </li>
);

/** The news, and the release that was new when the screen opened: to be seen takes it off the list. */
function pakaiKabar(): ItemKabar[] {
  // The picked value is not used: the call makes the screen render again when one of these fields
  // changes.
  pakaiKeadaan(({ me, hpApk, gameBaru, pengumumanKabar }) => ({ me, hpApk, gameBaru, pengumumanKabar }));
  const status = pakaiStatusPonsel();
  const items = kumpulkanKabar(ambilKeadaan(), status);
  // The initialiser runs at the first render only, so a release that turns up later is not held.
  const [rilis] = useState(() => items.find(({ id }) => id.startsWith('rilis-')));
  // The held release is added only while its id is missing, which keeps the React keys unique; it
  // then comes last.
  return rilis && !items.some(({ id }) => id === rilis.id) ? [...items, rilis] : items;
}

export function LayarKabar() {
  const items = pakaiKabar();
  // `items` may be a new array at each render, so the effect depends on one string instead,
  // compared by value. Ids `a` and `b` give `a b`; an id must therefore contain no space.
  const ids = items.map(({ id }) => id).join(' ');
  useEffect(() => {
    // Splitting an empty string would give one empty id, hence the test.
    if (ids) tandaiKabarDilihat(ids.split(' '));
  }, [ids]);
  return (
    <>
      <KepalaHp judul={TEKS_HP.kabarJudul} kembali={buatRuteHp('beranda')} kabar={false} />
      <main className="hp-isi">
        <KartuPemberitahuanHp />
        {items.length > 0 ? (
          <ul className="hp-daftar tumpuk">
            {items.map((item) => (
              <BarisKabar key={item.id} {...item} />
            ))}
          </ul>
        ) : (
          <KosongHp pose="tidur" judul={TEKS_HP.kabarKosong} isi={TEKS_HP.kabarKosongIsi} />
        )}
      </main>
    </>
  );
}
