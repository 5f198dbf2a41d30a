/**
 * Holds the wording for signing in and for the first steps after it: entering the code, connecting
 * TikTok, and getting the phone ready. The order of the entries follows the order in which a new
 * user meets them. Only the texts that need the user's email or the app's name are functions; the
 * rest can be shown as they stand.
 */
export const MASUK = {
  // Sign-in
  masukTagline: 'Game interaktif untuk live TikTok, langsung dari HP-mu.',
  masukKartu: 'Masuk atau daftar',
  masukPetunjuk: 'Kami kirim kode masuk ke email ini. Belum punya akun? Akun dibuat otomatis.',
  masukEmailSalah: 'Tulis alamat email yang benar dulu.',
  masukPerluSetuju: 'Centang dulu persetujuan di atas, ya.',
  masukRahasia:
    'Layar ini otomatis tertutup hitam kalau sedang tersiar, jadi email dan kode masukmu tidak terlihat penonton.',
  kodeJudul: 'Masukkan kode',
  // The address is shown in full so that a typing mistake can be spotted while waiting for the
  // code. The six digits are named here and again in kodeSalahBentuk, so a change to the length of
  // the code touches both.
  kodeIsi: (email: string) => `Kode 6 angka sudah dikirim ke ${email}. Cek kotak masuk (atau folder Promosi/Spam).`,
  kodeSalahBentuk: 'Kode masuk berisi 6 angka.',
  kodeTempelKosong: 'Belum ada kode di papan klip. Salin kodenya dari email dulu.',
  kodeTerkirimLagi: 'Kode baru sudah dikirim.',

  // Onboarding
  tiktokJudul: 'Sambungkan TikTok',
  tiktokIsi: 'Akun TikTok-mu dipakai untuk membaca gift dan komentar saat live. Cukup username, tanpa sandi.',
  gameSelulerTanya: 'Di TikTok-mu ada menu Game Seluler saat mau LIVE?',
  gameSelulerCara:
    'Cek di TikTok: ketuk +, pilih LIVE, lalu lihat pilihan di bawah. Kalau ada Game Seluler, kamu bisa live dari HP.',
  gameSelulerTidak: 'Live dari HP butuh menu itu. Sementara, kamu tetap bisa live dari PC.',
  gameSelulerBelum: 'Tidak apa-apa. Cek nanti sebelum live pertama.',
  gameSelulerAda: 'Mantap! Kamu bisa live langsung dari HP.',
  siapJudul: 'HP siap',
  siapIsi: 'Tiga hal kecil supaya live-mu nggak putus di tengah jalan.',
  siapNotif: 'Supaya kami bisa mengingatkan saat live masih jalan.',
  siapKamera: 'Untuk gelembung wajahmu di dalam game. Suara tetap dari TikTok. Boleh dilewati.',
  // The name comes from the caller with no default, unlike in the live guide. The separate line
  // for Xiaomi and POCO is a short form of their entry in the battery list of the account texts,
  // so a changed menu path has to be updated in both.
  siapBaterai: (aplikasi: string) =>
    `Izinkan ${aplikasi} jalan tanpa batasan baterai, supaya live tidak berhenti saat kamu membuka TikTok.`,
  siapBateraiXiaomi: 'Xiaomi / POCO: Penghemat baterai › Tanpa batasan, lalu nyalakan Mulai otomatis.',
};
