/*
 * Keeps the spoken names in five languages and picks one by the language that the label store has
 * at the moment of the call. `pickByLanguage` turns the store's code into a language and uses that
 * language's place in its own list as the index into the row. Each row must therefore have all its
 * texts in that order: the parameter is a plain list of strings, so the compiler notices neither a
 * missing text nor two swapped ones. A further language needs a text in every row.
 */
import { LabelStore } from './LabelStore';
import { pickByLanguage } from './languages';

/**
 * Names that screen readers say for pictures and icon buttons. They are never drawn, so they stand
 * apart from the label tables, whose keys are fixed. In order: English, Traditional Chinese,
 * Simplified Chinese, Japanese, Thai.
 */
const NAMES = {
  home: ['Home', '首頁', '首页', 'ホーム', 'หน้าแรก'],
  shop: ['Shop', '選購', '选购', 'ショップ', 'เลือกซื้อ'],
  remove: ['Remove', '移除', '移除', '削除', 'นำออก'],
  bag: ['Bag', '購物袋', '购物袋', 'ショッピングバッグ', 'ถุงช้อปปิ้ง'],
  sell: ['Sell', '出售', '出售', '売る', 'ขาย'],
  favourites: ['Favourites', '願望清單', '心愿单', 'お気に入り', 'รายการโปรด'],
  me: ['Me', '我的帳戶', '我的账户', 'マイアカウント', 'บัญชีของฉัน'],
  back: ['Back', '返回', '返回', '戻る', 'ย้อนกลับ'],
  close: ['Close', '關閉', '关闭', '閉じる', 'ปิด'],
  search: ['Search', '搜尋', '搜索', '検索', 'ค้นหา'],
  clear: ['Clear', '清除', '清除', 'クリア', 'ล้าง'],
  notifications: ['Notifications', '通知', '通知', 'お知らせ', 'การแจ้งเตือน'],
  qrCode: ['QR code', 'QR 碼', '二维码', 'QRコード', 'คิวอาร์โค้ด'],
  coupons: ['Coupons', '優惠券', '优惠券', 'クーポン', 'คูปอง'],
  share: ['Share', '分享', '分享', '共有', 'แชร์'],
  soundOn: ['Turn sound on', '開啟音效', '开启音效', 'サウンドをオン', 'เปิดเสียง'],
  soundOff: ['Turn sound off', '關閉音效', '关闭音效', 'サウンドをオフ', 'ปิดเสียง'],
  included: ['Included', '包含', '包含', '対象', 'ได้รับสิทธิ์'],
  notIncluded: ['Not included', '不包含', '不包含', '対象外', 'ไม่ได้รับสิทธิ์'],
  menu: ['Menu', '選單', '菜单', 'メニュー', 'เมนู'],
  sort: ['Sort', '排序', '排序', '並べ替え', 'เรียงลำดับ'],
  filter: ['Filter', '篩選', '筛选', '絞り込み', 'ตัวกรอง'],
  next: ['Next', '下一個', '下一个', '次へ', 'ถัดไป'],
  previous: ['Previous', '上一個', '上一个', '前へ', 'ก่อนหน้า'],
  forward: ['Forward', '前進', '前进', '進む', 'ไปข้างหน้า'],
  reload: ['Reload', '重新載入', '重新加载', '再読み込み', 'โหลดใหม่'],
  picture: ['Picture', '圖片', '图片', '画像', 'รูปภาพ'],
  increase: ['Increase quantity', '增加數量', '增加数量', '数量を増やす', 'เพิ่มจำนวน'],
  decrease: ['Decrease quantity', '減少數量', '减少数量', '数量を減らす', 'ลดจำนวน'],
  camera: ['Camera', '相機', '相机', 'カメラ', 'กล้อง'],
  takePhoto: ['Take a photo', '拍照', '拍照', '写真を撮る', 'ถ่ายภาพ'],
  photoLibrary: ['Photo library', '相簿', '相册', '写真ライブラリ', 'คลังรูปภาพ'],
  switchCamera: ['Switch camera', '切換鏡頭', '切换摄像头', 'カメラを切り替え', 'สลับกล้อง'],
  flashAuto: ['Flash: auto', '閃光燈：自動', '闪光灯：自动', 'フラッシュ：自動', 'แฟลช: อัตโนมัติ'],
  flashOn: ['Flash: on', '閃光燈：開', '闪光灯：开', 'フラッシュ：オン', 'แฟลช: เปิด'],
  flashOff: ['Flash: off', '閃光燈：關', '闪光灯：关', 'フラッシュ：オフ', 'แฟลช: ปิด'],
  choose: ['Choose', '選擇', '选择', '選択', 'เลือก'],
  date: ['Choose a date', '選擇日期', '选择日期', '日付を選択', 'เลือกวันที่'],
  puzzlePiece: ['Puzzle piece', '拼圖', '拼图', 'パズルのピース', 'ชิ้นส่วนจิ๊กซอว์'],
  country: ['Choose a country', '選擇國家或地區', '选择国家或地区', '国・地域を選択', 'เลือกประเทศ'],
  loading: ['Loading', '載入中', '加载中', '読み込み中', 'กำลังโหลด'],
  help: ['Help', '說明', '说明', 'ヘルプ', 'ความช่วยเหลือ'],
  backToTop: ['Back to top', '返回頂部', '返回顶部', 'トップへ戻る', 'กลับขึ้นด้านบน'],
  promotion: ['Promotion', '優惠活動', '优惠活动', 'キャンペーン', 'โปรโมชั่น'],
  addToFavourites: [
    'Add to favourites',
    '加入願望清單',
    '加入心愿单',
    'お気に入りに追加',
    'เพิ่มในรายการโปรด',
  ],
  removeFromFavourites: [
    'Remove from favourites',
    '從願望清單移除',
    '从心愿单移除',
    'お気に入りから削除',
    'นำออกจากรายการโปรด',
  ],
} as const;

/**
 * Call this when drawing: the result is a plain string and stays in its language after a switch.
 * The name must be a key of the rows above, so a misspelt one doesn't compile. With the store on
 * "zh-TW", `bag` gives "購物袋", the text at index 1.
 */
export function getAccessibilityLabel(name: keyof typeof NAMES): string {
  // The store returns the code as it was set, not the name of a table. An undefined code, or one
  // without a table such as "zh-hk", leads to index 0 and so to English.
  return pickByLanguage(NAMES[name], LabelStore.getLanguage());
}
