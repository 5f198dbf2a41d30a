// Every widget, icon, mascot pose and theme on one page, for development only.
import './styles/app.css';
import { type ReactNode, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { pakaiTata, pantauTata } from './hp/host/tata-letak';
import { IKON_3D, IKON_HP, IKON_PC, Ikon, Maskot, POSE_MASKOT } from './icons';
import { pakaiKeadaan, pasangTema, tampilkanToast, ubahKeadaan } from './inti/toko';
import type { AkunSaya, ChannelTiktok, SesiLive } from './inti/toko/keadaan';
import * as Pc from './kit';
import { KelolaChannel, PilihChannel } from './kit/channel-tiktok';
import * as Hp from './kit/hp';
import { ModalPilihGift, PemilihGift } from './kit/pilih-gift';
import { ContohAksiBaris, siapkanContohAksiBaris } from './setelan/roblox/baris/baris.contoh';

const TEMA = ['bara', 'samudra', 'neon', 'hutan', 'terang'] as const;
const WARNA = ['bg', 'card', 'card-2', 'line', 'text', 'text-2', 'dim', 'accent', 'accent-soft', 'accent-text'];
const NADA: Hp.NadaHp[] = ['aksen', 'ok', 'awas', 'bahaya', 'info', 'pink', 'ungu', 'redup', 'live'];

const CHANNEL: ChannelTiktok[] = [
  { id: '1', handle: 'warung.sorvani', nama: 'Warung Sorvani', aktif: true },
  { id: '2', handle: 'kuali_kedua', belumTerbaca: true },
];
const AKUN: AkunSaya = {
  account: { email: 'rani@contoh.id', display_name: 'Rani Pratiwi' },
  tiktok: { handle: 'warung.sorvani', nama: 'Warung Sorvani', id: '1' },
  channels: CHANNEL,
  channelBatas: { sisa: 3, bolehLagi: null },
};
const LIVE: Record<string, SesiLive | null> = {
  tidak: null,
  hp: { id: 'contoh', asal: 'hp' },
  pc: { id: 'contoh', asal: 'pc' },
};

const Bagian = ({ judul, children }: { judul: string; children: ReactNode }) => (
  <section id={judul.toLowerCase().replace(/\W+/g, '-')} className="tumpuk" style={{ scrollMarginTop: 80 }}>
    <h2>{judul}</h2>
    {children}
  </section>
);

const Kisi = ({ lebar, children }: { lebar: number; children: ReactNode }) => (
  <div style={{ display: 'grid', gap: 12, gridTemplateColumns: `repeat(auto-fill, minmax(${lebar}px, 1fr))` }}>
    {children}
  </div>
);

function Palet() {
  return (
    <Kisi lebar={96}>
      {WARNA.map((nama) => (
        <div key={nama} style={{ fontSize: 11 }}>
          <div
            style={{ height: 44, borderRadius: 12, background: `var(--${nama})`, border: '1px solid var(--line)' }}
          />
          {nama}
        </div>
      ))}
    </Kisi>
  );
}

function Ponsel() {
  const [on, aturOn] = useState(true);
  const [samar, aturSamar] = Hp.pakaiSamarNama();
  const [rentang, aturRentang] = useState('7');
  const [lembar, aturLembar] = useState<'' | 'bawah' | 'samping' | 'penuh'>('');
  const [kedua, aturKedua] = useState(false);
  const tutup = () => aturLembar('');
  return (
    <>
      <Bagian judul="Fitur">
        <Kisi lebar={96}>
          <Hp.UbinFiturHp ikon="game" label="Game" ke="#/hp/game" keterangan="Pilih game" />
          <Hp.UbinFiturHp ikon="aksi" nada="kuning" label="Aksi" onClick={() => {}} />
          <Hp.UbinFiturHp ikon="suara" nada="hijau" label="Suara" onClick={() => {}} />
          <Hp.UbinFiturHp ikon="donasi" nada="pink" label="Donasi" lencana="Baru" onClick={() => {}} />
          <Hp.UbinFiturHp ikon="riwayat" nada="biru" label="Riwayat" kunci />
          <Hp.UbinFiturHp ikon="panduan" label="Panduan" nonaktif />
        </Kisi>
      </Bagian>
      <Bagian judul="Kartu dan baris">
        <Hp.KartuHp judul="Siap live malam ini?" aksen>
          <p>Undakan Langit menunggu. Penontonmu tinggal kirim gift, game langsung bergerak.</p>
          <button type="button" className="btn utama besar">
            <Ikon name="mulai-live" size={22} /> Mulai Live
          </button>
        </Hp.KartuHp>
        <Hp.KartuHp judul="Kesiapan">
          <ul className="hp-daftar">
            <Hp.BarisKesiapanHp ok judul="Channel TikTok" isi="@warung.sorvani" />
            <Hp.BarisKesiapanHp
              ok={false}
              judul="Baterai 18%"
              isi="Colokkan pengisi daya dulu."
              aksi={{ label: 'Buka', onClick: () => {} }}
            />
          </ul>
        </Hp.KartuHp>
        <Hp.KartuHp>
          <Hp.BarisHp ikon="riwayat" judul="Live kemarin" isi="2 j 14 m · 1.240 gift" ke="#/hp/riwayat" />
          <Hp.BarisHp ikon="tema" judul="Tema aplikasi" kanan={<Hp.PilHp>Bara</Hp.PilHp>} onClick={() => {}} />
          <Hp.BarisHp ikon="info" judul="Versi" isi="Tampilan terbaru sudah terpasang" />
          <Hp.BarisAturHp ikon="notifikasi" judul="Notifikasi" isi="Pengingat saat live masih jalan">
            <Hp.SakelarHp on={on} onChange={aturOn} label="Notifikasi" />
          </Hp.BarisAturHp>
          <Hp.SakelarSamarNama on={samar} onChange={aturSamar} isi="Nama penonton jadi inisial." />
        </Hp.KartuHp>
      </Bagian>
      <Bagian judul="Pilihan dan pil">
        <Hp.SegmenHp
          label="Rentang waktu"
          pilihan={[
            ['7', '7 hari'],
            ['30', '30 hari'],
            ['90', '90 hari'],
          ]}
          nilai={rentang}
          onPilih={aturRentang}
        />
        <div className="jajar">
          {NADA.map((nada) => (
            <Hp.PilHp key={nada} nada={nada} titik={nada === 'live'}>
              {nada}
            </Hp.PilHp>
          ))}
          <Hp.CipStatusHp nada="ok">Tersambung</Hp.CipStatusHp>
          <Hp.CipStatusHp nada="tunggu">Menyambung…</Hp.CipStatusHp>
          <Hp.PilTimHp tim="maju" nama="Kawan" />
          <Hp.PilTimHp tim="mundur" nama="Lawan" />
        </div>
        <div className="jajar">
          <Hp.AvatarBesarHp />
          <Hp.AvatarHurufHp huruf="D" ukuran={44} nada="emas" />
          <Hp.AvatarHurufHp huruf="A" ukuran={40} disembunyikan={samar} nada="biru" />
          <Hp.NamaPenontonHp nama={samar ? 'A•••' : 'Anisa Wulandari'} disembunyikan={samar} />
          <span className="angka" style={{ fontSize: 30 }}>
            12.480
          </span>
        </div>
      </Bagian>
      <Bagian judul="Keadaan">
        <Kisi lebar={260}>
          <Hp.KartuHp>
            <Hp.MemuatHp />
          </Hp.KartuHp>
          <Hp.KartuHp>
            <Hp.KosongHp judul="Belum ada live dalam 7 hari terakhir." isi="Live pertamamu muncul di sini.">
              <button type="button" className="btn kecil">
                Lihat semua live
              </button>
            </Hp.KosongHp>
          </Hp.KartuHp>
        </Kisi>
      </Bagian>
      <Bagian judul="Lembar">
        <div className="jajar">
          {(['bawah', 'samping', 'penuh'] as const).map((jenis) => (
            <button key={jenis} type="button" className="btn" onClick={() => aturLembar(jenis)}>
              Lembar {jenis}
            </button>
          ))}
        </div>
        {lembar && (
          <Hp.LembarHp judul="Tema aplikasi" onTutup={tutup} samping={lembar === 'samping'} penuh={lembar === 'penuh'}>
            <Hp.BarisHp ikon="game" judul="Undakan Langit" isi="Ringan di HP" onClick={() => aturKedua(true)} />
            <Hp.BarisHp ikon="suara" judul="Suara game" onClick={tutup} />
            <button type="button" className="btn utama besar" onClick={tutup}>
              Pakai
            </button>
          </Hp.LembarHp>
        )}
        {kedua && (
          <Hp.LembarHp judul="Lembar di atas lembar" onTutup={() => aturKedua(false)}>
            <p>Kembali menutup yang ini dulu.</p>
          </Hp.LembarHp>
        )}
      </Bagian>
    </>
  );
}

function Komputer() {
  const [koin, aturKoin] = useState(1_234_567);
  const [detik, aturDetik] = useState(2.5);
  const [nama, aturNama] = useState('Kawan Kuali');
  const [on, aturOn] = useState(false);
  const [mode, aturMode] = useState('antre');
  const [modal, aturModal] = useState<'' | 'biasa' | 'gift' | 'banyak'>('');
  const tutup = () => aturModal('');
  return (
    <>
      <Bagian judul="Widget setelan">
        <Pc.KepalaHalaman crumb="Undakan Langit › Permainan › Aksi game" title="Aksi game" sub="Gift jadi gerakan.">
          <Pc.TombolYakin onConfirm={() => tampilkanToast('Dikembalikan')} confirmText="Klik lagi: kembali ke bawaan">
            Kembalikan
          </Pc.TombolYakin>
        </Pc.KepalaHalaman>
        <Pc.Kartu title="Aturan main" extra="berlaku di ronde berikutnya">
          <Pc.BarisSetelan title="Harga satu dorongan" note="Dalam koin TikTok">
            <Pc.InputAngka value={koin} min={1} max={9e9} onCommit={aturKoin} label="Harga" belakang="koin" />
          </Pc.BarisSetelan>
          <Pc.BarisSetelan title="Jeda">
            <Pc.InputAngka value={detik} int={false} min={0} max={60} onCommit={aturDetik} label="Jeda" />
          </Pc.BarisSetelan>
          <Pc.BarisSetelan title="Bacakan nama" note="Saat gift masuk">
            <Pc.Sakelar on={on} onChange={aturOn} label="Bacakan nama" />
          </Pc.BarisSetelan>
          <Pc.Isian id="namaTim" label="Nama tim" hint="Paling panjang 20 huruf">
            <Pc.InputTeks id="namaTim" value={nama} maxLength={20} onCommit={aturNama} />
          </Pc.Isian>
        </Pc.Kartu>
        <Pc.Segmen
          label="Cara jalan"
          value={mode}
          onChange={aturMode}
          options={[
            ['antre', 'Antre'],
            ['langsung', 'Langsung'],
            ['tunggu', 'Tunggu'],
          ]}
        />
        <div className="jajar">
          <Pc.StatusSimpan state="siap" note="saat live, berlaku di ronde berikutnya" />
          <Pc.StatusSimpan state="menyimpan" />
          <Pc.StatusSimpan state="gagal" error="Internet putus." onRetry={() => {}} />
          <Pc.PilStatus ok text="Terhubung" />
          <Pc.PilStatus ok={false} text="Menunggu" />
        </div>
        {(['info', 'warn', 'danger', 'ok', 'soon'] as const).map((tone) => (
          <Pc.Catatan key={tone} tone={tone}>
            Catatan {tone}: yang perlu diketahui sebelum mulai.
          </Pc.Catatan>
        ))}
        <Pc.KotakGalat text="Statistik belum bisa dimuat. Internet putus." onRetry={() => {}} />
        <Pc.PemuatData data={null} what="statistik" />
        <div className="jajar">
          <button type="button" className="btn utama">
            Simpan
          </button>
          <button type="button" className="btn">
            Biasa
          </button>
          <button type="button" className="btn polos">
            Batal
          </button>
          <button type="button" className="btn bahaya">
            Hapus
          </button>
          <button type="button" className="btn utama" disabled>
            Terkunci
          </button>
          <button type="button" className="btn" onClick={() => Pc.salinTeksDenganPesan('sorvani', 'Tautan')}>
            Salin
          </button>
          <button type="button" className="btn" onClick={() => aturModal('biasa')}>
            Dialog
          </button>
          <button type="button" className="btn" onClick={() => aturModal('gift')}>
            Pilih gift
          </button>
          <button type="button" className="btn" onClick={() => aturModal('banyak')}>
            Pilih banyak gift
          </button>
        </div>
        {modal === 'biasa' && (
          <Pc.Modal
            title="Ganti nama tim"
            sub="Penonton melihatnya di layar."
            width={460}
            onClose={tutup}
            footer={
              <button type="button" className="btn utama" onClick={tutup}>
                Simpan
              </button>
            }
          >
            <Pc.Isian id="namaBaru" label="Nama baru">
              <Pc.InputTeks id="namaBaru" value={nama} onCommit={aturNama} />
            </Pc.Isian>
          </Pc.Modal>
        )}
        {(modal === 'gift' || modal === 'banyak') && (
          <ModalPilihGift multi={modal === 'banyak'} onPick={(gift) => tampilkanToast(gift.name)} onClose={tutup} />
        )}
      </Bagian>
      <Bagian judul="Channel TikTok">
        <Hp.KartuHp>
          <KelolaChannel big />
        </Hp.KartuHp>
        <PilihChannel channels={CHANNEL} value="1" onChange={() => {}} />
      </Bagian>
      <Bagian judul="Gift">
        <Pc.Kartu>
          <PemilihGift scope="tangga" tangga tolakLain onPick={(gift) => tampilkanToast(gift.name)} />
        </Pc.Kartu>
      </Bagian>
    </>
  );
}

const Gambar = () => (
  <>
    <Bagian judul="Si Kuali">
      <Kisi lebar={110}>
        {POSE_MASKOT.map((pose) => (
          <div key={pose} style={{ display: 'grid', justifyItems: 'center' }}>
            <Maskot pose={pose} size={96} />
            <small className="redup">{pose}</small>
          </div>
        ))}
        {[...new Set(Object.values(IKON_3D))].map((nama) => (
          <img key={nama} src={`./hp/ikon3d/${nama}.webp`} width={64} height={64} alt={nama} />
        ))}
      </Kisi>
    </Bagian>
    {Object.entries({ 'Ikon HP': IKON_HP, 'Ikon PC': IKON_PC }).map(([judul, tabel]) => (
      <Bagian key={judul} judul={judul}>
        <Kisi lebar={84}>
          {Object.keys(tabel).map((nama) => (
            <div key={nama} style={{ display: 'grid', justifyItems: 'center', fontSize: 11, textAlign: 'center' }}>
              <Ikon name={nama} size={28} aktif={tabel === IKON_PC} />
              {nama}
            </div>
          ))}
        </Kisi>
      </Bagian>
    ))}
  </>
);

function Toast() {
  const toasts = pakaiKeadaan((keadaan) => keadaan.toasts);
  return (
    <p role="status" style={{ position: 'fixed', top: 12, left: '50%', zIndex: 60, translate: '-50% 0' }}>
      {toasts.map(({ id, text }) => (
        <span key={id} className="btn">
          {text}
        </span>
      ))}
    </p>
  );
}

function Contoh() {
  const rel = pakaiTata() !== 'hp';
  const tema = pakaiKeadaan((keadaan) => keadaan.theme);
  const [live, aturLive] = useState('tidak');
  const Navigasi = rel ? Hp.RelSampingHp : Hp.BilahBawahHp;
  return (
    <div className={`hp-app ${rel ? 'ada-rail' : 'ada-bilah'}`}>
      <Hp.KepalaHp gaya="merek" judul="Sorvani" />
      <main className="hp-isi">
        <Hp.SegmenHp
          label="Tema"
          kelas="aksen"
          pilihan={TEMA.map((id) => [id, id])}
          nilai={tema}
          onPilih={pasangTema}
        />
        <Hp.SegmenHp
          label="Live"
          kelas="kecil"
          pilihan={Object.keys(LIVE).map((id) => [id, `Live: ${id}`])}
          nilai={live}
          onPilih={(id) => {
            aturLive(id);
            ubahKeadaan({ session: LIVE[id] });
          }}
        />
        <Palet />
        <div className="hp-kartu">
          <Hp.KepalaHp judul="Layar dalam" kembali="#/hp/beranda" />
          <Hp.KepalaHp judul="Riwayat" kanan={<Hp.PilHp nada="ok">12 live</Hp.PilHp>} />
        </div>
        <Ponsel />
        <Komputer />
        <Gambar />
        <Bagian judul="Baris gift Roblox">
          <ContohAksiBaris />
        </Bagian>
      </main>
      <Navigasi aktif="beranda" />
      <Toast />
    </div>
  );
}

const tema = new URLSearchParams(location.search).get('tema');
if (tema) pasangTema(tema);
document.documentElement.style.setProperty(
  '--hp-latar-pad',
  `url(${new URL('./hp/latar-pad.webp', document.baseURI)})`,
);
ubahKeadaan({ auth: 'in', me: AKUN });
siapkanContohAksiBaris();
pantauTata({ pada: () => () => {} });
createRoot(document.getElementById('app')!).render(<Contoh />);
