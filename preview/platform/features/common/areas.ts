import { number, read } from '../../core/fields.ts';
import { route } from '../../core/router.ts';

/** Some provinces, cities and districts with their official codes. */
const table = `
  北京市 110000
  北京市 110100 东城区 110101 西城区 110102 朝阳区 110105 丰台区 110106 海淀区 110108
  上海市 310000
  上海市 310100 黄浦区 310101 徐汇区 310104 静安区 310106 浦东新区 310115
  江苏省 320000
  南京市 320100 玄武区 320102 秦淮区 320104 建邺区 320105
  苏州市 320500 虎丘区 320505 吴中区 320506 姑苏区 320508
  浙江省 330000
  杭州市 330100 上城区 330102 西湖区 330106 滨江区 330108 余杭区 330110
  宁波市 330200 海曙区 330203 江北区 330205 鄞州区 330212
  广东省 440000
  广州市 440100 越秀区 440104 天河区 440106 番禺区 440113
  深圳市 440300 福田区 440304 南山区 440305 宝安区 440306
  四川省 510000
  成都市 510100 锦江区 510104 青羊区 510105 武侯区 510107
  绵阳市 510700 涪城区 510703 游仙区 510704`;

/** A code begins like those of the areas above it: 330106 lies in 330100, which lies in 330000. */
const areas = [...table.matchAll(/(\S+) (\d+)/g)].map(([, name, digits]) => {
  const areaCode = Number(digits);
  const level = areaCode % 10_000 === 0 ? 1 : areaCode % 100 === 0 ? 2 : 3;
  const parentCode = level === 1 ? 0 : areaCode - (areaCode % (level === 2 ? 10_000 : 100));
  return { areaCode, name: name ?? '', level, parentCode };
});

export const areaName = (areaCode: number) => areas.find((area) => area.areaCode === areaCode)?.name;

export const areaRoutes = [
  route('get', '/v1/contact/areas', ({ query }) => {
    const { parentCode } = read(query, { parentCode: number('地区') });
    return { data: areas.filter((area) => area.parentCode === parentCode) };
  }),
];
