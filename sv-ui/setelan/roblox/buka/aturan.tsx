/*
 * Shows the card with the rules of a race or round, in a form of its own for each of four game
 * modules. AturanLombaRoblox picks the form by module, and each form places its rows in
 * KartuAturan, which adds the heading, the note and the reset button. The controls get value and
 * change handler from ikatBagian, bound to a key of aturan, so an edit goes straight to the
 * settings. The two running races also share a block of rows, BarisPelari, and differ there only
 * in wording.
 */
import type { ReactNode } from 'react';
import { modulGerobak, modulJelajah, modulLari, modulSultanbola } from '../../../../sv-game/shared/roblox';
import { samaIsi } from '../../../inti/dasar/banding';
import { Sakelar, Segmen } from '../../../kit';
import { BagianKartu } from '../../kartu';
import { Baris, BarisAngka, CipBanyak, DeretCip, Keterangan, TombolBawaan } from '../bagian';
import { PILIHAN_LAMA_LOMBA, teksAturanBabakSultanbola } from '../game';
import { ikatBagian, type ModulUmum, milik, type PropsKartuRoblox } from '../ikat';

export const judulAturan = ({ GAME }: ModulUmum): string => (GAME === 'sultanbola' ? 'Aturan babak' : 'Aturan lomba');

interface PropsKartuAturan<M extends ModulUmum> extends PropsKartuRoblox<M> {
  /** The rules that the reset looks at and restores; all but the music unless given. */
  kunci?: readonly string[];
  /**
   * The note above the rows, which tells from when a change takes effect.
   */
  ket: string;
  children: ReactNode;
}

/**
 * Frame of all four forms. It works out from the defaults of K whether anything was changed, and
 * offers the reset only then.
 */
function KartuAturan<M extends ModulUmum>({ K, data, simpan, kunci, ket, children }: PropsKartuAturan<M>) {
  // Seen as a plain record so that the rules can be looked up by the names found in ATURAN_BAWAAN.
  const kini: Readonly<Record<string, unknown>> = { ...data.aturan };
  // The fallback after ?? counts only when kunci is missing, because includes gives false, not
  // undefined, for a name outside the list. With kunci ['tema'], musik gives false and stays out;
  // without kunci each name but musik passes.
  const asal = Object.entries(K.ATURAN_BAWAAN).filter(([nama]) => kunci?.includes(nama) ?? nama !== 'musik');
  // Compares with samaIsi rather than ===, since a rule can hold a list, such as the themes of
  // modulLari, which need not be the same object as the default.
  const berubah = asal.some(([nama, nilai]) => !samaIsi(kini[nama], nilai));
  // The defaults are spread last so that they win, while rules outside asal, such as musik, keep
  // the value they have in the document being saved.
  const kembalikan = () => simpan((dok) => ({ ...dok, aturan: { ...dok.aturan, ...Object.fromEntries(asal) } }));
  return (
    <BagianKartu
      ikon="sliders"
      judul={judulAturan(K)}
      kanan={berubah && <TombolBawaan apa="aturan" onConfirm={kembalikan} />}
    >
      <Keterangan teks={ket} />
      <div>{children}</div>
    </BagianKartu>
  );
}

// ---------------------------------------------------------------- the two running races

const PESERTA = [
  ['aktif', 'Yang aktif saja'],
  ['semua', 'Semua yang pernah ikut'],
  ['reset', 'Reset total'],
] as const;

/**
 * Keyed by the values of PESERTA, as BarisPelari looks up the text with the current choice; a new
 * option there needs its text here too.
 */
const KET_PESERTA = {
  aktif:
    'Penonton yang tidak berkomentar, like, atau gift selama satu lomba keluar dari daftar berikutnya. Komentar apa saja / gift = ikut lagi (avatar Roblox diingat).',
  semua:
    'Semua penonton yang pernah ikut di live ini tetap berlari di setiap lomba (bisa penuh oleh penonton yang sudah pergi).',
  reset:
    'Setelah lomba selesai semua penonton keluar dari daftar. Komentar / gift untuk ikut lagi (avatar Roblox diingat).',
};

/**
 * BarisPelari takes its type for beda from this object, so BEDA_JELAJAH must have the same keys.
 */
const BEDA_LARI = {
  pelari: 'Termasuk Anda (host). Penonton yang ikut setelah penuh menunggu lomba berikutnya.',
  judulBantu: 'Bantuan otomatis host',
  bantu:
    'Bila Anda tidak menekan tombol selama ini, pelari Anda berlari & melompat sendiri dan kamera kembali ke siaran.',
  sprint: 'Laju +35% selama stamina ada (3 detik, terisi lagi ±7 detik).',
};

/**
 * The same hostBantu setting means less here: after the idle time only the camera goes back, while
 * in the other race the host's runner also starts to run and jump by itself.
 */
const BEDA_JELAJAH = {
  pelari: 'Termasuk Anda (host). Penonton yang ikut saat lomba berjalan mulai dari belakang rombongan.',
  judulBantu: 'Kamera kembali ke siaran',
  bantu:
    'Bila Anda tidak menekan tombol selama ini, kamera kembali dari kamera host ke kamera siaran (pelari Anda tetap berlari).',
  sprint: 'Laju +35% selama stamina ada (3 detik). Ambil botol minum di jalan untuk mengisi penuh + Lari Cepat.',
};

/**
 * Rows that both running races have, bound to keys found in the aturan of either module. Texts
 * that differ come in through beda.
 */
function BarisPelari<M extends typeof modulLari | typeof modulJelajah>(
  props: PropsKartuRoblox<M> & { beda: typeof BEDA_LARI },
) {
  const { data, beda } = props;
  // Inside this function M is still open, so the props are cast to the plain union of the two
  // modules for ikatBagian to work out the keys they share.
  const { angka, saklar, pilihan } = ikatBagian(
    props as PropsKartuRoblox<typeof modulLari | typeof modulJelajah>,
    'aturan',
  );
  return (
    <>
      <Baris judul="Peserta lomba berikutnya" ket={KET_PESERTA[data.aturan.peserta]}>
        <Segmen label="Peserta lomba berikutnya" options={PESERTA} {...pilihan('peserta')} />
      </Baris>
      <BarisAngka
        judul="Waktu lobi"
        ket="Waktu penonton mengetik ikut sebelum hitung mundur."
        belakang="detik"
        {...angka('lobi')}
      />
      <BarisAngka judul="Pelari per lomba" ket={beda.pelari} belakang="pelari" {...angka('maksPelari')} />
      <BarisAngka judul={beda.judulBantu} ket={beda.bantu} belakang="detik" {...angka('hostBantu')} />
      <Baris judul="Sprint host (Shift)" ket={beda.sprint}>
        <Sakelar label="Sprint host (Shift)" {...saklar('hostSprint')} />
      </Baris>
    </>
  );
}

/**
 * Gives no kunci, so the reset covers the rows of BarisPelari as well and leaves out only the
 * music.
 */
function AturanLombaLari(props: PropsKartuRoblox<typeof modulLari>) {
  // tulis writes the themes directly, as CipBanyak hands over the whole new selection and not one
  // value like the Segmen controls.
  const { pilihan, tulis } = ikatBagian(props, 'aturan');
  return (
    <KartuAturan
      {...props}
      ket="Berlaku langsung, juga saat live. Lama lomba & tema dipakai mulai lomba berikutnya (lintasan dibangun ulang)."
    >
      <Baris
        judul="Lama lomba"
        ket="Untuk pelari tanpa gift. Panjang lintasan & kekuatan aksi menyesuaikan, jadi gift terasa sama di semua pilihan. Lomba selesai begitu juara 1 finis."
      >
        <Segmen label="Lama lomba" options={PILIHAN_LAMA_LOMBA} {...pilihan('lamaLomba')} />
      </Baris>
      <Baris judul="Tema lintasan" ket="Tema yang menyala dipakai bergantian tiap lomba. Satu tema = selalu tema itu.">
        <CipBanyak
          label="Tema lintasan"
          pilihan={Object.entries(props.K.TEMA_LARI)}
          nyala={props.data.aturan.tema}
          teksMinimal="Minimal satu tema lintasan"
          onUbah={(tema) => tulis({ tema })}
        />
      </Baris>
      <BarisPelari {...props} beda={BEDA_LARI} />
    </KartuAturan>
  );
}

/**
 * Stored in seconds but shown in minutes: 4 menit is saved as 240, 6 as 360 and 8 as 480.
 */
const LAMA_PUTARAN = [4, 6, 8].map((menit) => [menit * 60, `${menit} menit`] as const);
const JUMLAH_PUTARAN = [1, 2, 3].map((n) => [n, `${n} putaran`] as const);

/**
 * Has no kunci either, so its reset reaches lama, lap, sorotStreak and the shared rows together,
 * as far as ATURAN_BAWAAN names them.
 */
function AturanLombaJelajah(props: PropsKartuRoblox<typeof modulJelajah>) {
  const { angka, pilihan } = ikatBagian(props, 'aturan');
  return (
    <KartuAturan {...props} ket="Berlaku langsung, juga saat live. Jumlah putaran dipakai mulai lomba berikutnya.">
      <Baris
        judul="Lama satu putaran"
        ket="Untuk pelari tanpa gift. Pelari & semua aksi gift ikut dipercepat, jadi gift terasa sama di semua pilihan. Berlaku mulai lomba berikutnya."
      >
        <Segmen label="Lama satu putaran" options={LAMA_PUTARAN} {...pilihan('lama')} />
      </Baris>
      <Baris
        judul="Jumlah putaran"
        ket="Satu putaran lewat Stadion, Hutan Tropis, Gunung Salju, Desa & Sawah, Pantai & Laut."
      >
        <Segmen label="Jumlah putaran" options={JUMLAH_PUTARAN} {...pilihan('lap')} />
      </Baris>
      <BarisAngka
        judul="Sorotan juara di gapura"
        ket="Tiap gapura zona punya papan WIN STREAK. Pelari dengan win streak lebih dari angka ini disorot kamera sinematik saat melewati gapura."
        belakang="win streak"
        {...angka('sorotStreak')}
      />
      <BarisPelari {...props} beda={BEDA_JELAJAH} />
    </KartuAturan>
  );
}

// ---------------------------------------------------------------- kicks and carts

function AturanBabakSultanbola(props: PropsKartuRoblox<typeof modulSultanbola>) {
  // Names its kunci, so the reset button looks at and restores just the three rules that this card
  // shows.
  const { angka, tulis } = ikatBagian(props, 'aturan');
  const { tema, sorotStreak } = props.data.aturan;
  const daftar = Object.entries(props.K.TEMA);
  // An id that is not in TEMA falls back to the first theme, so there is a ket to show as long as
  // TEMA has an entry. Only the text falls back; the stored tema is left as it is.
  const [, dipilih] = daftar.find(([id]) => id === tema) ?? daftar[0];
  return (
    <KartuAturan
      {...props}
      kunci={['tema', 'perBabak', 'sorotStreak']}
      ket="Berlaku juga saat live. Tema & jumlah tendangan dipakai mulai babak berikutnya (arena dibangun ulang di antara babak)."
    >
      <Baris judul="Tema arena" ket={dipilih.ket}>
        <DeretCip
          label="Tema arena"
          pilihan={daftar.map(([id, { nama }]) => [id, nama])}
          nyala={[tema]}
          onKlik={(id) => tulis({ tema: id })}
        />
      </Baris>
      <BarisAngka
        judul="Tendangan per babak"
        ket="Gol = poin penonton, tepisan = poin Anda. Hujan Bola = 3 tendangan sekaligus."
        belakang="tendangan"
        {...angka('perBabak')}
      />
      <BarisAngka
        judul="Sinema win streak kiper"
        ket={teksAturanBabakSultanbola(sorotStreak)}
        belakang="babak"
        {...angka('sorotStreak')}
      />
    </KartuAturan>
  );
}

/**
 * The rows depend on the mode: waktu shows the countdown, otomatis shows the number of passengers,
 * and any other mode shows neither. The reset still covers both numbers, even while their rows are
 * hidden.
 */
function AturanLombaGerobak(props: PropsKartuRoblox<typeof modulGerobak>) {
  const { MODE_MULAI, LAJU_DASAR, LOMBA_DUNIA } = props.K;
  const { angka, pilihan } = ikatBagian(props, 'aturan');
  // Entries are id, name and explanation; the name is skipped here. Taking mode from the entry
  // found, not from the settings, keeps the extra row in step with the explanation when an unknown
  // mode falls back to the first entry.
  const [mode, , ket] = MODE_MULAI.find(([id]) => id === props.data.aturan.mode) ?? MODE_MULAI[0];
  return (
    <KartuAturan
      {...props}
      kunci={['mode', 'waktu', 'otomatisJumlah']}
      ket="Berlaku langsung, juga saat live (mulai dari lobi berikutnya)."
    >
      <Baris judul="Lomba dimulai" ket={ket}>
        <Segmen label="Cara lomba dimulai" options={MODE_MULAI.map(([id, nama]) => [id, nama])} {...pilihan('mode')} />
      </Baris>
      {mode === 'waktu' && (
        <BarisAngka
          judul="Hitung mundur lobi"
          ket="Penonton naik gerobak selama lobi, lalu lomba mulai sendiri."
          belakang="dtk"
          {...angka('waktu')}
        />
      )}
      {mode === 'otomatis' && (
        <BarisAngka
          judul="Penumpang untuk mulai"
          ket="Begitu sebanyak ini penonton naik gerobak di ronde ini, hitung mundur 10 dtk lalu lomba mulai."
          belakang="penumpang"
          {...angka('otomatisJumlah')}
        />
      )}
      <Baris judul="Laju dasar" ket="Tanpa gift satu lomba ±15 menit sampai finis. Tetap, sama untuk semua gerobak.">
        <div className="jajar">
          <span>
            <b>{LAJU_DASAR}</b> stud/dtk · hitung mundur <b>{LOMBA_DUNIA.hitung}-2-1</b> sebelum GO
          </span>
        </div>
      </Baris>
    </KartuAturan>
  );
}

/**
 * Each milik check also narrows the type of props, so that the form gets the settings of its own
 * module. When no module matches the result is false, for which React draws nothing. A new game
 * needs a branch here to get a rules card.
 */
export function AturanLombaRoblox(props: PropsKartuRoblox) {
  if (milik(props, modulSultanbola)) return <AturanBabakSultanbola {...props} />;
  if (milik(props, modulGerobak)) return <AturanLombaGerobak {...props} />;
  if (milik(props, modulJelajah)) return <AturanLombaJelajah {...props} />;
  return milik(props, modulLari) && <AturanLombaLari {...props} />;
}
