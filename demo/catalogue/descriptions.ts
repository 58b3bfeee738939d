import { readNames } from './titles.ts';
import type { ItemType } from './types.ts';

// What viewers open first is told in their language. id | French | German | Arabic | Chinese
const ofVideos = `
1001 | La dernière nuit avant l'extinction du vieux phare, son gardien prend la barque pour tenir une promesse vieille de quarante ans. | In der letzten Nacht, bevor der alte Leuchtturm erlischt, rudert sein Wärter hinaus, um ein vierzig Jahre altes Versprechen einzulösen. | في الليلة الأخيرة قبل أن تنطفئ المنارة القديمة، يجدف حارسها إلى البحر ليفي بوعد عمره أربعون عاما. | 老灯塔熄灭前的最后一夜，守塔人划船出海，去兑现四十年前的诺言。
1002 | Nell a traversé l'Ouden dix mille fois sans jamais descendre sur l'autre rive. Ce matin, elle le fait. | Nell hat die Ouden zehntausendmal überquert und ist nie am anderen Ufer ausgestiegen. Heute Morgen tut sie es. | عبرت نيل نهر أودن عشرة آلاف مرة ولم تنزل قط على الضفة الأخرى. هذا الصباح تنزل. | 内尔横渡奥登河上万次，却从未在对岸下过船。今天早晨，她下了。
1003 | Quand la mer se retire plus loin que jamais, un village englouti rend l'un de ses secrets. | Als sich das Meer weiter zurückzieht als je zuvor, gibt ein versunkenes Dorf eines seiner Geheimnisse her. | حين ينحسر البحر أبعد مما يتذكر أحد، تعيد قرية غارقة سرا من أسرارها. | 潮水退到前所未有的远处，沉没的村庄交还了一个秘密。
1004 | Deux frères qui ne se parlent plus depuis l'enterrement partagent une petite barque et pas un souffle de vent. | Zwei Brüder, die seit der Beerdigung schweigen, teilen sich ein kleines Boot und kein bisschen Wind. | شقيقان لم يتكلما منذ الجنازة يتقاسمان قاربا صغيرا بلا أي ريح. | 葬礼后再没说过话的两兄弟，同在一条小船上，没有一丝风。
1005 | La cloche de tempête sonne à Dunmarrow, et tous ceux qui juraient de partir reviennent sauver la ville. | In Dunmarrow läutet die Sturmglocke, und alle, die fortwollten, rennen zurück, um die Stadt zu retten. | يدق جرس العاصفة في دنمارو، فيعود كل من أقسم على الرحيل لينقذ البلدة. | 邓马罗响起风暴警钟，发誓离开的人都跑回来拯救小镇。
1013 | Une veuve reprend la route des caravanes de son mari et comprend pourquoi il rentrait toujours les mains vides. | Eine Witwe übernimmt die Karawanenroute ihres Mannes und erfährt, warum er stets mit leeren Händen heimkam. | أرملة تتولى طريق قوافل زوجها وتعرف لماذا كان يعود دائما خالي اليدين. | 寡妇接手亡夫的商队路线，终于明白他为何总是空手而归。
1020 | L'équipage d'une station météo perd le contact avec la Terre et découvre combien cela lui plaît. | Die Crew einer Wetterstation verliert den Kontakt zum Boden und merkt, wie gut ihr das gefällt. | يفقد طاقم محطة أرصاد الاتصال بالأرض ويكتشف كم يروق له ذلك. | 气象站的船员与地面失去联系，却发现自己乐在其中。
1033 | Le soir du réveillon, un ascenseur tombe en panne avec l'architecte, le concierge et l'héritier à bord. | An Silvester bleibt ein Aufzug stecken, darin die Architektin, der Hausmeister und der Erbe. | ليلة رأس السنة يتعطل مصعد وفيه المهندسة المعمارية والحارس والوريث. | 跨年夜，电梯停在半空，里面是建筑师、看门人和继承人。
1046 | Les tempêtes ne font pas peur à la capitaine Oda Fennimore. La jeune pilote qui doit la remplacer, si. | Stürme machen Kapitänin Oda Fennimore keine Angst. Die junge Lotsin, die sie ablösen soll, schon. | العواصف لا تخيف القبطانة أودا فينيمور، بل المرشدة الشابة التي ستحل محلها. | 风暴吓不倒奥达·芬尼莫尔船长，将要接替她的年轻引航员却可以。
1050 | Le navigateur est sûr de la position du navire. Le phare devant lui appartient à une autre époque. | Der Navigator kennt die Position des Schiffs genau. Der Leuchtturm voraus gehört in eine andere Zeit. | الملاح واثق من موقع السفينة، لكن المنارة التي أمامه تنتمي إلى زمن آخر. | 领航员确信船的位置，可前方的灯塔属于另一个年代。
1078 | Une montagne filmée à chaque heure de l'année, avec la plus belle image que nous ayons jamais montrée. | Ein Berg, gefilmt zu jeder Stunde des Jahres, im schönsten Bild, das wir je gezeigt haben. | جبل واحد صُوّر في كل ساعة من العام بأجمل صورة عرضناها حتى الآن. | 一座山，拍遍一年中的每个时辰，用我们至今最美的画面呈现。
`;

const ofSeries = `
7 | Quatre hivers, une lampe et un rocher en mer : les gardiens de Skerrow veillent sur les navires et, moins bien, sur leurs secrets. | Vier Winter, eine Lampe und ein Fels im Meer: Die Wärter von Skerrow hüten die Schifffahrt und, weniger gut, ihre Geheimnisse. | أربعة شتاءات ومصباح وصخرة في البحر: حراس سكيرو يحرسون السفن، وبنجاح أقل، أسرارهم. | 四个冬天、一盏灯、海中一块礁石：斯凯罗的守灯人守护航道，却守不住自己的秘密。
10 | L'inspectrice Ilka Voss enquête pendant les mois calmes d'une station balnéaire bruyante. | Inspektorin Ilka Voss ermittelt in den stillen Monaten eines lauten Badeorts. | المفتشة إيلكا فوس تحقق في الأشهر الهادئة لبلدة ساحلية صاخبة. | 喧闹海滨小城的淡季里，探长伊尔卡·沃斯展开调查。
`;

const ofPlaylists = `
42 | Vingt-cinq histoires où quelqu'un aurait dû écouter le capitaine du port. | Fünfundzwanzig Geschichten, in denen jemand auf den Hafenmeister hätte hören sollen. | خمس وعشرون قصة كان على أحدهم فيها أن يصغي إلى مدير الميناء. | 二十五个本该听港务长一句劝的故事。
300 | Un village, une journée, trois courts métrages : basse mer, mer étale et pleine mer. | Ein Dorf, ein Tag, drei Kurzfilme: Niedrigwasser, Stauwasser, Hochwasser. | قرية واحدة ويوم واحد وثلاثة أفلام قصيرة: جزر وسكون ومد. | 一个村庄，一天，三部短片：低潮、平潮、高潮。
`;

const ofHeroes = readNames(`
1 | Pendant quarante ans, le gardien a regardé les autres rentrer au port. La dernière nuit de la lampe, c'est lui qui prend la barque. | Vierzig Jahre lang sah der Wärter andere heimkehren. In der letzten Nacht der Lampe nimmt er selbst das Boot. | أربعين عاما ظل الحارس يشاهد الآخرين يعودون إلى ديارهم. وفي الليلة الأخيرة للمصباح يركب القارب بنفسه. | 四十年来，守塔人看着别人回家。灯火将熄的最后一夜，他自己上了船。
2 | La lumière électrique arrive à Skerrow. Il reste un été à deux gardiens, et une cave pleine de choses qu'ils ne se sont jamais dites. | Das elektrische Licht kommt nach Skerrow. Zwei Wärtern bleiben ein Sommer und ein Keller voller Dinge, die sie einander nie gesagt haben. | الضوء الكهربائي في طريقه إلى سكيرو. بقي للحارسين صيف واحد وقبو مليء بأشياء لم يقلها أحدهما للآخر. | 电灯即将照亮斯凯罗。两位守灯人只剩一个夏天，和满满一地窖从未说出口的话。
4 | Le ring est posé sur l'eau, la cloche vient d'un ferry, et personne au premier rang ne reste au sec. | Der Ring steht auf dem Wasser, die Glocke stammt von einer Fähre, und in der ersten Reihe bleibt niemand trocken. | الحلبة فوق الماء، والجرس من عبّارة قديمة، ولا أحد في الصف الأول يبقى جافا. | 擂台立在水上，铃来自一艘渡轮，第一排没人能保持干爽。
5 | Service de nuit est à l'antenne, comme chaque nuit, que quelqu'un écoute ou non. | Die Nachtredaktion ist auf Sendung, wie jede Nacht, ob jemand zuhört oder nicht. | مكتب الليل على الهواء كما في كل ليلة، سواء استمع أحد أم لم يستمع. | 夜班电台照常播出，夜夜如此，无论有没有人在听。
11 | En une seule nuit de mars, quarante mille macareux rentrent chez eux, et l'équipe de tournage doit rendre son terrier. | In einer einzigen Märznacht kommen vierzigtausend Papageientaucher heim, und das Filmteam muss seine Bruthöhle räumen. | في ليلة واحدة من مارس يعود أربعون ألف طائر بفن إلى ديارها، وعلى فريق التصوير أن يعيد الجحر. | 三月的一夜，四万只海鹦归巢，摄制组只好让出它们的洞穴。
12 | Il est petit, il est bruyant, et le plus gros navire du port a peur du noir. | Er ist klein, er ist laut, und das größte Schiff im Hafen hat Angst im Dunkeln. | إنه صغير وصاخب، وأكبر سفينة في الميناء تخاف من الظلام. | 他个头小，嗓门大，而港口最大的船怕黑。
`);

const tables: Partial<Record<ItemType, ReturnType<typeof readNames>>> = {
  VOD: readNames(ofVideos),
  VOD_SERIES: readNames(ofSeries),
  PLAYLIST: readNames(ofPlaylists),
};

/** What a title is about, by language; nothing for those told in English alone. */
export const descriptionsOf = (type: ItemType, id: number) => tables[type]?.get(id) ?? {};

/** The same of what stands large above the rows. */
export const heroDescriptionsOf = (id: number) => ofHeroes.get(id) ?? {};
