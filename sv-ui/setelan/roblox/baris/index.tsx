/*
 * Puts together the action page for games whose gifts are kept as rows instead of a board: chosen
 * gifts, the ladder for other gifts, donations and free triggers. The outer component finds the
 * module and its stored settings, and the inner one takes both as props, so the demo can run the
 * same page on local state. The frame hands the loaded document to a render function, and the
 * sections send their edits back through the shared simpan. The wording goes through
 * teksModulRoblox together with the module, since the texts here speak of runners and do not suit
 * every game.
 */
import './baris.css';
import { useState } from 'react';
import { formatAngka } from '../../../inti/dasar/angka';
import { InputAngka } from '../../../kit';
import { TombolIkon } from '../../baris';
import type { PropsGameRute } from '../../rute/halaman';
import { cobaAksiRoblox, teksModulRoblox } from '../../toko/coba';
import { BagianAksi, BingkaiAksi, teksBagianGratis } from '../aksi/bingkai';
import {
  BarisPemicu,
  catatanGratis,
  JedaShare,
  KartuGratis,
  KetikGo,
  type Pemicu,
  PilihAksiGratis,
  TiapLike,
} from '../aksi/gratis';
import { Contoh, KartuAksi, TombolDonasiUji } from '../aksi/kartu';
import { pakaiSetelanRoblox, type SetelanHalaman } from '../dokumen';
import { modulRobloxUntuk } from '../game';
import { ikatBagian } from '../ikat';
import { DonasiAksiRoblox } from './donasi';
import { KolomGiftRoblox } from './kolom';
import {
  adaTimGanggu,
  type DokumenBaris,
  judulKolom,
  kembalikanBaris,
  type ModulBaris,
  samaBawaanRoblox,
  teksPecahRoblox,
} from './model';
import { EmojiAksi, type PropsHalamanBaris } from './ubin';

// "Aksi game" of a game in Roblox that has no page of its own: gift rows in place of a board.

function TanggaAksiRoblox({ K }: { K: ModulBaris }) {
  // Belongs to the quick calculator alone. It is never saved and starts again at 99 when the
  // section is mounted anew.
  const [koin, aturKoin] = useState(99);
  return (
    <KartuAksi>
      <ol className="rg-tangga">
        {K.aksiJenis('maju').map((maju, i) => (
          <li key={maju}>
            <p>
              <b>Tingkat {i + 1}</b> <small className="redup">mulai {formatAngka(K.AKSI[maju].koin)} koin</small>
            </p>
            {K.JENIS_DAFTAR.map((sisi) => {
              // Sides are paired by position: the action at index i of each side shares step i of
              // the ladder. The maju list sets the number of steps and the coins shown as the
              // start, so a shorter side leaves a gap at the top, which the next line skips.
              const id = K.aksiJenis(sisi)[i];
              if (!id) return null;
              return (
                <div key={id} className="br-sisi">
                  <EmojiAksi K={K} id={id} />
                  <div>
                    <b>{K.AKSI[id].label}</b>
                    <small>{judulKolom(K, sisi)}</small>
                  </div>
                  <TombolIkon
                    ikon="play"
                    title="Coba di game (saat live)"
                    label={`Coba ${K.AKSI[id].label}`}
                    onClick={() => cobaAksiRoblox(K, id)}
                  />
                </div>
              );
            })}
          </li>
        ))}
      </ol>
      <div className="jajar">
        Hitung cepat: gift senilai
        <InputAngka label="Jumlah koin" belakang="koin" min={1} max={1_000_000} value={koin} onCommit={aturKoin} />
      </div>
      <Contoh>
        Gift lain: <b>{teksPecahRoblox(K, koin, 'maju')}</b>
      </Contoh>
      {adaTimGanggu(K) && (
        <Contoh>
          Donasi "ganggu": <b>{teksPecahRoblox(K, koin, 'ganggu')}</b>
        </Contoh>
      )}
    </KartuAksi>
  );
}

/**
 * Each trigger row combines an explanation with the controls that the module allows. GRATIS_TETAP
 * removes the number inputs for likes and shares, while the action pickers depend on GRATIS_AKSI,
 * so one can be present without the other.
 */
function GratisAksiRoblox(props: PropsHalamanBaris) {
  const { K } = props;
  const { likeTiap, shareJeda } = props.data.aturan;
  // Binds number inputs to fields of the rules, so the interval for likes and the pause for shares
  // are written back into aturan.
  const { angka } = ikatBagian(props, 'aturan');
  // Gives a picker for triggers listed in GRATIS_AKSI. A module without that list renders nothing
  // here, as the optional call yields undefined.
  const aksi = (pemicu: Pemicu) => K.GRATIS_AKSI?.includes(pemicu) && <PilihAksiGratis {...props} pemicu={pemicu} />;
  // The follow text mentions the fan badge just for games with a hindering side; the others
  // promise a push alone.
  const follow = adaTimGanggu(K) ? 'lencana FANS di pelarinya + dorongan' : 'dorongan untuk pelarinya';
  return (
    <KartuGratis {...props} catatan={catatanGratis(props)}>
      <BarisPemicu
        {...props}
        pemicu="like"
        ket={teksModulRoblox(K, 'like', `Tiap ${likeTiap} like dari pelari = dorongan kecil`, likeTiap)}
      >
        {!K.GRATIS_TETAP && <TiapLike {...angka('likeTiap')} />}
        {aksi('like')}
      </BarisPemicu>
      <BarisPemicu {...props} pemicu="follow" ket={teksModulRoblox(K, 'follow', `Sekali per penonton: ${follow}`)}>
        {aksi('follow')}
      </BarisPemicu>
      <BarisPemicu
        {...props}
        pemicu="share"
        ket={teksModulRoblox(
          K,
          'share',
          `Dorongan untuk pelari yang membagikan live, jeda ${shareJeda} dtk per penonton`,
          shareJeda,
        )}
      >
        {!K.GRATIS_TETAP && <JedaShare {...angka('shareJeda')} />}
        {aksi('share')}
      </BarisPemicu>
      <KetikGo {...props} />
    </KartuGratis>
  );
}

/**
 * General wording for the sections, written for a race. The keys double as the names under which
 * teksModulRoblox is asked for a module's text, so renaming one here changes that lookup as well.
 */
const TEKS_BAGIAN = {
  giftPilihan: 'Kalau penonton kirim gift di kolom ini → aksinya jalan untuk pelarinya. Pengirim otomatis ikut lomba.',
  giftLain:
    'Kalau penonton kirim gift yang tidak ada di kolom → tetap MAJU untuk pelarinya, makin besar koinnya makin naik tangganya. Tidak ada gift yang sia-sia.',
  donasi:
    'Kalau penonton donasi lewat Saweria / Trakteer / SociaBuzz → donatur jadi pelari dan nominalnya naik tangga.',
};

/**
 * Expects the settings to be handed in and does not load them itself. The comparison and the reset
 * are tied to K here, so the frame can offer a return to the defaults without knowing about gift
 * rows.
 */
export function IsiAksiGameRoblox(props: PropsGameRute & { K: ModulBaris; setelan: SetelanHalaman<DokumenBaris> }) {
  const { K } = props;
  // The saving status is passed on to the gift columns, while the donation and free sections
  // receive simpan without it.
  const { simpan, status } = props.setelan;
  const teks = (kunci: keyof typeof TEKS_BAGIAN) => teksModulRoblox(K, kunci, TEKS_BAGIAN[kunci]);
  return (
    <BingkaiAksi
      {...props}
      samaBawaan={(data) => samaBawaanRoblox(K, data)}
      kembalikan={(data) => kembalikanBaris(K, data)}
    >
      {(data) => (
        <>
          <BagianAksi kunci="gift" judul="Gift pilihan" teks={teks('giftPilihan')}>
            <KolomGiftRoblox {...{ K, data, simpan, status }} />
          </BagianAksi>
          <BagianAksi kunci="tangga" judul="Gift lain" teks={teks('giftLain')}>
            <TanggaAksiRoblox K={K} />
          </BagianAksi>
          <BagianAksi
            kunci="donasi"
            judul="Donasi"
            teks={teks('donasi')}
            kanan={<TombolDonasiUji game={K.GAME} rpKoin={data.donasi.rpKoin} />}
          >
            <DonasiAksiRoblox {...{ K, data, simpan }} />
          </BagianAksi>
          <BagianAksi kunci="gratis" judul="Gratis" teks={teksBagianGratis(K)}>
            <GratisAksiRoblox {...{ K, data, simpan }} />
          </BagianAksi>
        </>
      )}
    </BingkaiAksi>
  );
}

/**
 * Resolves the module from the game's id first, because the settings are loaded for that module.
 * Keeping both steps out of the page body is what lets the body run without stored documents.
 */
export function HalamanAksiGameRoblox(props: PropsGameRute) {
  const K: ModulBaris = modulRobloxUntuk(props.game.id);
  return <IsiAksiGameRoblox {...props} K={K} setelan={pakaiSetelanRoblox(K)} />;
}
