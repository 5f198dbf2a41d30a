/*
 * Lets the host choose the view, the car and its driver, the finish decoration, and look through
 * the zones and vehicles. What a section shows comes mostly from `tampilan`, the entry for the
 * current version, so switching version changes lists, pictures and notes together. Car, driver
 * and finish are saved as rules, while the version itself is changed on the whole document through
 * `denganTampilan`. Zones, gates and vehicles are only displayed here.
 */
import { KEKUATAN_DORONG, PILIHAN_SOPIR } from '../../../../sv-game/shared/tanjakan/pilihan';
import { DAFTAR_TIM } from '../../../../sv-game/shared/tim';
import { formatAngka } from '../../../inti/dasar/angka';
import { cekTampilan25 } from '../../../inti/katalog/rilis';
import { koinTingkatTanjakan, NAMA_SOPIR } from '../../../inti/model-game/tanjakan';
import { pakaiKeadaan } from '../../../inti/toko';
import { BarisSetelan, Catatan, Segmen } from '../../../kit';
import { ikatAturan } from '../../aturan/ikat';
import { BagianKartu, PilihanKartu } from '../../kartu';
import { ubahAturan, ubahSetelanGame } from '../../toko';
import { daftarKendaraanVersi, foto, NAMA_TIM_TANJAKAN } from '../katalog';
import { TAMPILAN_TANJAKAN } from '../tampilan';
import { boleh2d, bolehPoles, denganTampilan, type VersiTampilan } from '../versi';
import { type PropsBagian, StripBerjudul } from './bersama';

// The sections on how the game looks. None of them changes who wins.

const KARTU_VERSI: readonly (readonly [VersiTampilan, gambar: string])[] = [
  ['2d', foto('-poles', 'aturan/versi-2d')],
  ['25', foto('-poles', 'aturan/versi-baru')],
  ['3d', foto('', 'latar-datar')],
  ['klasik', foto('-poles', 'aturan/versi-klasik')],
];

export function PilihTampilanTanjakan({ versi }: PropsBagian) {
  // All three `pakaiKeadaan` calls have to run before the early return below, since React needs
  // the same hooks in the same order on every render.
  const boleh = pakaiKeadaan(cekTampilan25);
  // 2.5D and 3D are always on offer; the other two depend on the present state. If neither is
  // allowed, the filter leaves two cards, still in the order of `KARTU_VERSI`.
  const ada = { '2d': pakaiKeadaan(boleh2d), '25': true, '3d': true, klasik: pakaiKeadaan(bolehPoles) };
  if (!boleh) return null;
  return (
    <BagianKartu
      bagian="tampilan"
      gambar={foto('-poles', 'aturan/versi-baru')}
      judul="Tampilan game"
      info="2D: tampak samping seperti game 2D. 2.5D: penumpang di kendaraan, zona jalan (disarankan). 3D: tampilan awal, 20 aksi memakai kendaraan 3D yang paling mirip. Aturan main & 20 aksi gift SATU setelan yang sama untuk semua tampilan, termasuk 3D dan 2.5D lama (mengubah satu ikut ke yang lain); yang beda hanya gambarnya dan letak overlay tiap tampilan. Jendela game yang terbuka berganti sendiri (ronde & WIN tetap)."
    >
      <PilihanKartu
        label="Tampilan game"
        lebar={170}
        nilai={versi}
        pilihan={KARTU_VERSI.filter(([id]) => ada[id]).map(([id, gambar]) => {
          // Name and subtitle come from the same entry that the rest of the page uses, so a card
          // can't name a version differently.
          const { nama, sub } = TAMPILAN_TANJAKAN[id];
          return { id, nama, sub, gambar };
        })}
        onPilih={(id) => ubahSetelanGame((dokumen) => denganTampilan(dokumen, id, ada.klasik), 'tanjakan')}
      />
    </BagianKartu>
  );
}

/**
 * The saved car may be missing from the list of the current view. The section then shows a note
 * and leaves `aturan.mobil` untouched, so the choice is still there when the host returns to a
 * view that has the car.
 */
export function BagianMobil({ dokumen: { aturan }, versi, tampilan }: PropsBagian) {
  const { pilihan } = ikatAturan(aturan, 'tanjakan');
  // The portraits come from the 2D folder in every version, because the driver is visible only
  // there. A choice without an id has no portrait and borrows the picture of the `mbg` van.
  const sopir = PILIHAN_SOPIR.map((id) => ({
    id,
    nama: NAMA_SOPIR[id],
    gambar: foto('-2d', id ? `sopir/${id}` : 'mobil/mbg'),
  }));
  return (
    <BagianKartu
      bagian="mobil"
      gambar={tampilan.mobil[0].gambar}
      judul="Mobil kamu"
      label="Mobil streamer"
      info={tampilan.mobilKet}
    >
      <PilihanKartu {...pilihan('mobil')} label="Mobil streamer" lebar={120} contain pilihan={tampilan.mobil} />
      {!tampilan.mobil.some(({ id }) => id === aturan.mobil) && (
        <Catatan>Mobil pilihanmu hanya ada di 2D; di mode ini jendela game memakai Mobil MBG.</Catatan>
      )}
      <div data-uji="gerak-mobil">
        <BarisSetelan title="Kekuatan gerak mobil" note={tampilan.gerak}>
          <Segmen
            label="Kekuatan gerak mobil"
            value={aturan.gerakMobil}
            options={KEKUATAN_DORONG}
            onChange={(gerakMobil) => ubahAturan({ gerakMobil }, 'tanjakan')}
          />
        </BarisSetelan>
      </div>
      <div data-uji="sopir-mobil">
        <BarisSetelan
          title="Sopir"
          note={
            versi === '2d'
              ? 'Terlihat di kaca mobil kamu. Otomatis = sopir tetap untuk akunmu.'
              : 'Sopir terlihat di tampilan 2D.'
          }
        />
        <PilihanKartu {...pilihan('sopir')} label="Sopir mobil" lebar={96} contain pilihan={sopir} />
      </div>
    </BagianKartu>
  );
}

/**
 * `finis` decides the second card: where a version has decorations the host picks one, and where
 * it has none, as in 2D, the gates are shown with a note that they follow the car.
 */
export function BagianZona({ dokumen: { aturan }, tampilan }: PropsBagian) {
  const { zona, finis } = tampilan;
  const gerbang = tampilan.gerbang(aturan);
  // A decoration's `gambar` is one path or a list of them. Wrapping it and calling `flat()` makes
  // both a flat list, so `[0]` gives "a" for "a" as well as for ["a", "b"]. The index `finis[1]`
  // needs a list of at least two.
  return (
    <>
      <BagianKartu bagian="zona" gambar={zona[0].gambar} judul="Zona & gerbang" info={tampilan.zonaInfo}>
        <StripBerjudul judul={tampilan.zonaJudul} item={zona} />
        <StripBerjudul judul="Gerbang" item={gerbang} />
      </BagianKartu>
      <BagianKartu
        bagian="finis"
        gambar={finis ? [finis[1].gambar].flat()[0] : gerbang[1].gambar}
        judul="Hiasan finis"
        info={tampilan.finisKet}
      >
        {finis ? (
          <PilihanKartu
            {...ikatAturan(aturan, 'tanjakan').pilihan('finish')}
            label="Hiasan finis"
            lebar={130}
            pilihan={finis}
          />
        ) : (
          <>
            <StripBerjudul judul="Gedung start & finis" item={gerbang} />
            <Catatan>
              Gedung start & finis mengikuti mobil host, jadi tidak ada pilihan hiasan finis tersendiri di 2D.
            </Catatan>
          </>
        )}
      </BagianKartu>
    </>
  );
}

/**
 * The place in the list is the tier, counted from 0, hence `i + 1` for the coin price: the first
 * vehicle asks for tier 1. The heading uses index 5, the sixth vehicle of `maju`. An empty `model`
 * means the version has its own art, and the brackets are dropped.
 */
export const BagianKendaraan = ({ dokumen: { papan }, versi, tampilan }: PropsBagian) => (
  <BagianKartu
    bagian="kendaraan"
    gambar={daftarKendaraanVersi(versi, 'maju')[5].gambar}
    judul="Kendaraan aksi"
    info={`${tampilan.kendaraanInfo} Atur gift di Aksi game.`}
  >
    {DAFTAR_TIM.map((tim) => (
      <StripBerjudul
        key={tim}
        judul={NAMA_TIM_TANJAKAN[tim]}
        item={daftarKendaraanVersi(versi, tim).map(({ gambar, nama, ket, model }, i) => ({
          gambar,
          nama,
          sub: `${formatAngka(koinTingkatTanjakan(papan, i + 1))} koin`,
          sub2: model,
          ket: model ? `${ket} (${model})` : ket,
        }))}
      />
    ))}
  </BagianKartu>
);
