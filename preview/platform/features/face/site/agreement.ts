import type { World } from '../../../core/world.ts';
import { richTextStyle, sitePage } from '../../../site/page.ts';

/** What a user agrees to before a face is taken. */
export const agreementPage = (world: World) =>
  sitePage(
    world,
    '人脸识别服务协议',
    `<style>article { padding: 20px; }${richTextStyle}</style>
<article>
  <h2>人脸识别服务协议</h2>
  <p>为了让幼儿园的人脸识别终端认出您和您的家人，并把宝贝的照片归集到成长相册，我们需要收集并保存您主动上传的人脸照片。</p>
  <h3>一、照片的用途</h3>
  <p>照片仅用于考勤刷脸，以及在老师发布的照片中找到宝贝，不会用于其他用途，也不会提供给无关的第三方。</p>
  <h3>二、照片的保存与删除</h3>
  <p>您可以随时更换或删除已录入的人脸。删除后，终端不再识别该人脸，照片不再保存。</p>
  <h3>三、未成年人的保护</h3>
  <p>录入未成年人的人脸，须由其监护人同意并操作。</p>
</article>`,
  );
