/*
 * Finds the French, German, Arabic and Chinese names of videos, series and playlists by item type
 * and id. The text tables are parsed once, while the module loads, into one map for each of these
 * three types, and `titlesOf` only reads from the maps afterwards. The keys of `localeOf` stand in
 * the order of the table columns, and a cell gets its language from that position alone, so the
 * object and all three tables have to change together. A title without a row gives a shared empty
 * object instead of undefined, so a caller can ask it for a language straight away.
 */
import { readTable } from './table.ts';
import type { ItemType } from './types.ts';

/** Languages other than English in which titles have a name, and their locales. */
export const localeOf: Record<string, string> = {
  fr: 'fr_FR',
  de: 'de_DE',
  ar: 'ar_AE',
  zh: 'zh_CN',
};

// id | French | German | Arabic | Chinese
const ofVideos = `
1001 | Les Lumières du port | Hafenlichter | أضواء الميناء | 港口灯火
1002 | La Fille du passeur | Die Tochter des Fährmanns | ابنة المراكبي | 摆渡人的女儿
1003 | Basse mer | Niedrigwasser | الماء المنخفض | 低潮
1004 | Mer étale | Stauwasser | سكون المد | 平潮
1005 | Pleine mer | Hochwasser | الماء العالي | 高潮
1006 | La Galerie fermée | Die verschlossene Passage | الممر المغلق | 上锁的拱廊
1007 | Les Membres du club des hirondelles | Die Mitglieder des Schwalbenclubs | أعضاء نادي السنونو | 燕子俱乐部的成员
1008 | La Chèvre de la doublure | Die Ziege der Zweitbesetzung | عنزة الممثل البديل | 替补演员的山羊
1009 | La Bobine perdue | Die verlorene Filmrolle | البكرة الضائعة | 遗失的胶片
1010 | Trente-quatre virages | Vierunddreißig Kehren | أربعة وثلاثون منعطفا | 三十四道弯
1011 | Les Îles aux lanternes | Die Laterneninseln | جزر الفوانيس | 灯笼群岛
1012 | Supporters en déplacement | Auswärtsfahrt | مشجعون خارج الديار | 客队球迷
1013 | La Route du sel | Die Salzstraße | طريق الملح | 盐之路
1014 | Ce qu'a vu le charbonnier | Was der Köhler sah | ما رآه الفحّام | 烧炭人看见了什么
1015 | Quai neuf, le mardi | Gleis neun, dienstags | الرصيف التاسع كل ثلاثاء | 九号站台，每个星期二
1016 | L'Hiver du lièvre blanc | Der Winter des weißen Hasen | شتاء الأرنب الأبيض | 白兔的冬天
1017 | La Longue Corde | Das lange Seil | الحبل الطويل | 长绳
1018 | Du pain, lentement | Brot braucht Zeit | الخبز على مهل | 慢慢做面包
1019 | Madame Pellow gare le bus | Frau Pellow parkt den Bus | السيدة بيلو تركن الحافلة | 佩洛太太停公交车
1020 | Orbite silencieuse | Stille Umlaufbahn | مدار هادئ | 寂静轨道
1021 | Le Réparateur d'accordéons | Der Akkordeonflicker | مصلح الأكورديون | 手风琴修理匠
1022 | Rue de la Loutre | Otterstraße | شارع القضاعة | 水獭街
1023 | Le Chasse-neige de nuit | Der Nachtpflug | كاسحة الثلج الليلية | 夜间铲雪车
1024 | Une carte de l'obscurité | Eine Karte der Dunkelheit | خريطة الظلام | 黑暗地图
1025 | Le Piano loué | Der geliehene Flügel | البيانو المستأجر | 租来的钢琴
1026 | La Flotte d'ambre | Die Bernsteinflotte | أسطول الكهرمان | 琥珀舰队
1027 | Cinq clés pour un appartement | Fünf Schlüssel, eine Wohnung | خمسة مفاتيح لشقة واحدة | 一间公寓五把钥匙
1028 | Sous le hêtre | Unter der Buche | تحت شجرة الزان | 山毛榉树下
1029 | Une cargaison de parapluies | Eine Ladung Regenschirme | شحنة مظلات | 一船雨伞
1030 | La Postière de Skerrow | Die Postfrau von Skerrow | ساعية بريد سكيرو | 斯凯罗的女邮差
1031 | Voie étroite | Schmalspur | السكة الضيقة | 窄轨铁路
1032 | Le Voleur de cerfs-volants | Der Drachendieb | سارق الطائرات الورقية | 偷风筝的贼
1033 | Quatre-vingt-douze étages | Zweiundneunzig Stockwerke | اثنان وتسعون طابقا | 九十二层
1034 | Le Dernier Fumoir | Die letzte Räucherei | آخر مدخنة للسمك | 最后的烟熏坊
1035 | Le Recensement des épouvantails | Die Zählung der Vogelscheuchen | إحصاء الفزاعات | 稻草人普查
1036 | Les Cuivres après minuit | Blech nach Mitternacht | نحاسيات بعد منتصف الليل | 午夜铜管
1037 | Sept puits | Sieben Brunnen | سبع آبار | 七口井
1038 | L'Éponge de verre | Der Glasschwamm | الإسفنج الزجاجي | 玻璃海绵
1039 | Le Mauvais Sommet | Der falsche Gipfel | القمة الخطأ | 登错了山
1040 | Meurtre au porte-parapluies | Der Schirmständermord | جريمة حامل المظلات | 伞架谋杀案
1041 | Le Silence de l'interprète | Das Schweigen der Dolmetscherin | صمت المترجمة | 译员的沉默
1042 | Les anguilles savent le chemin | Aale kennen den Weg | الأنقليس يعرف الطريق | 鳗鱼认得路
1043 | Un dimanche de trop | Ein Sonntag zu viel | أحد زائد | 多出来的星期天
1044 | La Luge de grand-père | Großvaters Schlitten | مزلجة الجد | 爷爷的雪橇
1045 | Côté souffleur | Im Souffleurkasten | ركن الملقنة | 提词人的角落
1046 | Le Bateau-pilote | Das Lotsenboot | قارب الإرشاد | 引航船
1047 | Le Onzième Invité | Der elfte Gast | الضيف الحادي عشر | 第十一位客人
1048 | Le courrier du bout du monde | Postschiff ans Ende der Welt | قارب البريد إلى آخر الدنيا | 开往世界尽头的邮船
1049 | Le Ballet des tracteurs | Traktorballett | باليه الجرارات | 拖拉机芭蕾
1050 | À un siècle près | Um ein Jahrhundert verfehlt | خطأ بمقدار قرن | 错了一个世纪
1051 | Celles qui ont électrifié la ville | Die Frauen, die der Stadt Licht brachten | نساء أنرن المدينة | 为城市通电的女人
1052 | Les Chasseurs de miel | Die Honigjäger | صائدو العسل | 采蜜人
1053 | Poste d'écoute | Horchposten | محطة التنصت | 监听站
1054 | Dix-sept sortes de poires | Siebzehn Sorten Birnen | سبعة عشر نوعا من الكمثرى | 十七种梨
1055 | Le Chœur des remorqueurs | Der Schlepperchor | جوقة القاطرات | 拖船合唱团
1056 | Des traces vers le sauna | Spuren zur Sauna | آثار أقدام نحو الساونا | 通往桑拿房的脚印
1057 | La Lanterne rouge de Halgrin | Das Schlusslicht von Halgrin | الأخير في هالغرين | 哈尔格林的末位选手
1058 | Des étourneaux sur le stade | Stare über dem Stadion | زرازير فوق الملعب | 体育场上空的椋鸟
1059 | L'Alibi de la gardienne du pont | Das Alibi der Brückenwärterin | حجة حارسة الجسر | 守桥人的不在场证明
1060 | Deux billets pour la matinée | Zwei Karten für die Matinee | تذكرتان للعرض النهاري | 两张日场票
1061 | La Corde | Tau | حبل | 绳
1062 | Onze tasses | Elf Teetassen | أحد عشر فنجانا | 十一只茶杯
1063 | La Cloche du tram | Die Straßenbahnglocke | جرس الترام | 电车铃
1064 | Ballon-sonde | Wetterballon | منطاد الطقس | 气象气球
1065 | Premières gelées | Erster Frost | أول صقيع | 初霜
1066 | Message, bouteille | Flasche, Post | رسالة في زجاجة | 漂流瓶
1067 | Le laveur de vitres du trentième | Fensterputzer, dreißigster Stock | منظف النوافذ في الطابق الثلاثين | 三十楼的擦窗人
1068 | Comment plier une carte | Wie man eine Karte faltet | كيف تطوي خريطة | 如何折地图
1069 | Rideau | Vorhang | الستارة | 幕布
1070 | Le Bus scolaire à skis | Der Schulbus auf Skiern | حافلة المدرسة على الزلاجات | 滑雪校车
1071 | Boulanger de nuit | Nachtbäcker | خباز الليل | 夜间面包师
1072 | Pierres de gué | Trittsteine | أحجار العبور | 踏脚石
1073 | La Ligne du jardinier | Die Linie des Platzwarts | خط حارس الملعب | 场地管理员的白线
1074 | Population : trois | Einwohner: drei | عدد السكان ثلاثة | 人口：三
1075 | Feu d'alarme | Signalfeuer | نار الإشارة | 烽火
1076 | L'Ombre | Schatten | ظل | 树荫
1077 | Au fil de l'eau | Flussabwärts | مع التيار | 顺流而下
1078 | Halgrin sous toutes ses lumières | Halgrin in jedem Licht | هالغرين في كل ضوء | 光影哈尔格林
1079 | La Forêt de varech | Der Tangwald | غابة عشب البحر | 海藻森林
1080 | Une ville, deux gardiens | Eine Stadt, zwei Torhüter | بلدة واحدة وحارسان | 一座小镇，两位门将
1081 | Les Enregistrements de la Saint-Jean | Die Mittsommeraufnahmen | تسجيلات منتصف الصيف | 仲夏录音
1082 | Le Ministère des petites îles | Ministerium für kleine Inseln | وزارة الجزر الصغيرة | 小岛事务部
1083 | Le blob qui résolut le labyrinthe | Der Schleim, der das Labyrinth löste | العفن الذي حل المتاهة | 走出迷宫的黏菌
1084 | Huit chiens vers le nord | Acht Hunde nach Norden | ثمانية كلاب نحو الشمال | 八犬北上
1085 | La Ministre des champignons | Die Pilzministerin | وزيرة الفطر | 蘑菇部长
1086 | Le Tunnel à fromage | Der Käsetunnel | نفق الجبن | 奶酪隧道
1087 | Des nouilles à deux heures du matin | Nudeln um zwei Uhr nachts | نودلز في الثانية صباحا | 凌晨两点的面
1088 | L'Affaire de la régate | Die Regatta-Affäre | قضية سباق القوارب | 赛艇疑云
1089 | Dernier tram pour partout | Letzte Bahn nach überall | آخر ترام إلى كل مكان | 开往各处的末班电车
1090 | Le Poids des filets | Das Gewicht der Netze | ثقل الشباك | 渔网的重量
`;

/**
 * The columns are those of the video table: id, French, German, Arabic, Chinese. A name that stays
 * the same in another language still needs its cell, as in row 10, because cells are matched by
 * position. Without the two repeated cells of that row the Arabic name would be filed under `fr`
 * and the Chinese one under `de`. The ids are counted apart from those of videos and playlists,
 * since each type has a map of its own.
 */
const ofSeries = `
7 | Les Gardiens du phare | Die Leuchtturmwärter | حراس المنارة | 守灯人
8 | Une rue par an | Jedes Jahr eine Straße | شارع كل عام | 一年一条街
9 | La Guerre des vergers | Der Krieg der Obstgärten | حروب البساتين | 果园之战
10 | Cold Harbour Road | Cold Harbour Road | طريق الميناء البارد | 冷港路
11 | La Casserole en cuivre | Die Kupferpfanne | المقلاة النحاسية | 铜锅
12 | Skerrow sauvage | Wildes Skerrow | سكيرو البرية | 野性斯凯罗
13 | Service de nuit | Nachtredaktion | مكتب الليل | 夜班电台
14 | Pip le remorqueur | Pip, der Schlepper | بيب القاطرة | 小拖船皮普
15 | L'Orchestre de fer-blanc | Das Blechorchester | أوركسترا الصفيح | 铁皮乐团
`;

/**
 * Ids need not be consecutive or sorted, as 42 before 300 shows, because they become keys of a
 * map. If an id is given twice, the later row replaces the earlier one. The line breaks just
 * inside the backticks do no harm, as `readTable` trims the whole text before it splits it. A
 * blank line between two rows would stay, however, and become a record with id 0, and a bar inside
 * a name would cut it into two cells.
 */
const ofPlaylists = `
42 | L'Air marin | Salzige Luft | هواء البحر | 海风咸咸
300 | Trois marées | Drei Gezeiten | ثلاثة مدود | 三次潮汐
301 | Lettres de la glace | Briefe aus dem Eis | رسائل من الجليد | 冰原来信
302 | Histoires d'une minute | Einminutengeschichten | قصص في دقيقة | 一分钟故事
303 | La Pluie sur la vitre | Regen am Fenster | مطر على النافذة | 窗上的雨
304 | Déjà faim | Schon wieder Hunger | جائعون من الآن | 又饿了
305 | Plus haut | Höher hinaus | إلى الأعالي | 更高处
306 | Tout le canapé | Das ganze Sofa | الأريكة كلها | 全家沙发时光
307 | Matins lents | Langsame Morgen | صباحات هادئة | 慢早晨
308 | Montez le son | Dreh auf | ارفع الصوت | 把音量调大
309 | Les Dossiers Voss | Die Akte Voss | ملفات فوس | 沃斯档案
310 | Plus loin encore | Weiter draußen | أبعد من ذلك | 更远的地方
311 | L'amour, un jour | Liebe, irgendwann | الحب في النهاية | 爱情终会来
`;

/**
 * One title's names, keyed by the short language code and not by the locale: row 1003 becomes a
 * record with `fr` "Basse mer" and `de` "Niedrigwasser", while `fr_FR` is no key of it. There is
 * no `en` key either, since the tables have no English column. Reading that gives undefined at run
 * time although the type speaks of strings, so the English title has to come from the catalogue
 * entry.
 */
type Names = Record<string, string>;

/** Reads a table of texts in the languages above, by id. */
export const readNames = (text: string) =>
  new Map(
    readTable(text).map(([id, ...names]): [number, Names] => [
      Number(id),
      Object.fromEntries(Object.keys(localeOf).map((language, at) => [language, names[at] ?? ''])),
    ]),
  );

/**
 * Partial, because live channels, seasons and section links have no table here; the `?.` in
 * `titlesOf` relies on that. The type is looked up first and the id second, so 7 as a VOD_SERIES
 * finds "Les Gardiens du phare" and 7 as a VOD finds nothing. Map keys are compared without
 * conversion, so the id must be a number: the string "7" would miss. The parsing happens on these
 * lines, which is why `localeOf`, the three texts and `readNames` have to be initialised above
 * them.
 */
const tables: Partial<Record<ItemType, Map<number, Names>>> = {
  VOD: readNames(ofVideos),
  VOD_SERIES: readNames(ofSeries),
  PLAYLIST: readNames(ofPlaylists),
};

/**
 * The one object handed out for every miss, whether the type has no table or the id no row. Video
 * 1091, for example, has no row above, so its result is this object and its `fr` is undefined. It
 * is not frozen, and the records in the maps are handed out without a copy too. Treat what
 * `titlesOf` returns as read-only: a name written into this object would turn up for all titles
 * that have none.
 */
const NONE: Names = {};

/** The names of a title in other languages; none for those that keep their English one. */
export const titlesOf = (type: ItemType, id: number) => tables[type]?.get(id) ?? NONE;
