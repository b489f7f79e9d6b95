import { applicationId } from 'expo-application';
import { Platform } from 'react-native';

/**
 * Every setting of a build, each with its environment variable and a default for the preview. No other file reads the
 * environment or `Platform.OS`.
 *
 * In the browser the page sets some of them in `appSettings` before this code is loaded; a host app has no `appSettings`.
 */
const page: Partial<Record<string, string>> =
  (globalThis as { appSettings?: Record<string, string> }).appSettings ?? {};

const mediaUrl = page.mediaUrl ?? process.env.EXPO_PUBLIC_MEDIA_URL ?? 'http://localhost:8080';

export const settings = {
  /** "android" or "ios"; in the browser, the phone that the preview simulates. */
  os: page.os ?? Platform.OS,
  /** The host app's package name: it decides role, brand and debug (`utils/build`). */
  packageName: page.packageName ?? applicationId ?? '',
  /** The application id that the package names of brand 1 contain. */
  mainApplicationId: process.env.EXPO_PUBLIC_MAIN_APPLICATION_ID ?? 'com.kindergarten.school',
  /** The name under which the host finds the root component. */
  componentName: process.env.EXPO_PUBLIC_COMPONENT_NAME ?? 'HomeSchool',

  /** The school platform's API. */
  apiUrl: {
    test: page.apiTest ?? process.env.EXPO_PUBLIC_API_TEST ?? 'http://localhost:8080/test/api',
    prod: page.apiProd ?? process.env.EXPO_PUBLIC_API_PROD ?? 'http://localhost:8080/api',
  },
  /** The mobile web site of each brand. */
  siteUrl: {
    brand1: {
      test: page.siteTest ?? process.env.EXPO_PUBLIC_SITE_BRAND1_TEST ?? 'http://localhost:8081/test',
      prod: page.siteProd ?? process.env.EXPO_PUBLIC_SITE_BRAND1_PROD ?? 'http://localhost:8081',
    },
    brand2: {
      test: page.siteTest ?? process.env.EXPO_PUBLIC_SITE_BRAND2_TEST ?? 'http://localhost:8081/test',
      prod: page.siteProd ?? process.env.EXPO_PUBLIC_SITE_BRAND2_PROD ?? 'http://localhost:8081',
    },
  },
  /** The site with the maker's help pages: a foreign site, which gets no data about the user. */
  helpUrl: page.helpUrl ?? process.env.EXPO_PUBLIC_HELP_URL ?? 'http://help.localhost:8081',
  /** The service that makes PDFs of many archives at once. */
  batchExportUrl: page.batchExportUrl ?? process.env.EXPO_PUBLIC_BATCH_EXPORT_URL ?? 'http://localhost:8081/export',
  /** The service that turns an address into the picture of a QR code. */
  qrCodeUrl: page.qrCodeUrl ?? process.env.EXPO_PUBLIC_QR_CODE_URL ?? 'http://localhost:8081/codes',
  /** The public service that shows Office files: a foreign site, which gets their addresses. */
  officeViewerUrl: page.officeViewerUrl ?? process.env.EXPO_PUBLIC_OFFICE_VIEWER_URL ?? 'http://office.localhost:8081',
  /** The archive that "成长档案样本" shows. */
  sampleArchiveId: process.env.EXPO_PUBLIC_SAMPLE_ARCHIVE_ID ?? '1',

  /** The number of the membership's customer service. */
  servicePhone: process.env.EXPO_PUBLIC_SERVICE_PHONE ?? '4000000000',

  /** Where the app's default pictures, logos and configuration files are stored. */
  mediaUrl,
  /** An example of the picture that proves an offline transfer. */
  transferExample: process.env.EXPO_PUBLIC_TRANSFER_EXAMPLE ?? `${mediaUrl}/production/app/wallet/transfer.png`,
  /** The QR code by which somebody signs with their real name, before money is paid to their own card. */
  signingCode: process.env.EXPO_PUBLIC_SIGNING_CODE ?? `${mediaUrl}/production/app/wallet/signing.png`,
  /** The form by which one person allows another to receive a withdrawal. */
  entrustmentLetter:
    process.env.EXPO_PUBLIC_ENTRUSTMENT_LETTER ??
    `${mediaUrl}/production/files/${encodeURIComponent('收款委托书')}.docx`,
  /** The provider's details, as printed in the school's contracts, where the provider is party B. */
  contractPartyB: {
    companyName: process.env.EXPO_PUBLIC_PROVIDER_NAME ?? '示例科技有限公司',
    officeAddress: process.env.EXPO_PUBLIC_PROVIDER_OFFICE_ADDRESS ?? '示例市示例路1号示例大厦8层',
    registeredAddress: process.env.EXPO_PUBLIC_PROVIDER_REGISTERED_ADDRESS ?? '示例市示例路1号',
    representative: process.env.EXPO_PUBLIC_PROVIDER_REPRESENTATIVE ?? '张三',
    receivingBank: process.env.EXPO_PUBLIC_PROVIDER_BANK ?? '示例银行示例支行',
    bankAccount: process.env.EXPO_PUBLIC_PROVIDER_BANK_ACCOUNT ?? '1000 0000 0000 0001',
    taxNumber: process.env.EXPO_PUBLIC_PROVIDER_TAX_NUMBER ?? '91000000000000000X',
    officePhone: process.env.EXPO_PUBLIC_PROVIDER_OFFICE_PHONE ?? '0000-00000000',
    servicePhone: process.env.EXPO_PUBLIC_PROVIDER_SERVICE_PHONE ?? '4000000000',
    signingPlace: process.env.EXPO_PUBLIC_PROVIDER_SIGNING_PLACE ?? '示例市',
    arbitrationBody: process.env.EXPO_PUBLIC_PROVIDER_ARBITRATION_BODY ?? '示例市仲裁委员会',
    serviceAccountName: process.env.EXPO_PUBLIC_PROVIDER_SERVICE_ACCOUNT ?? '客服主管小栖',
    companySealImage: process.env.EXPO_PUBLIC_PROVIDER_SEAL ?? `${mediaUrl}/production/app/contract/seal.png`,
    /** The two halves of the seal across the edges of two pages (骑缝章). */
    pagingSealLeftImage:
      process.env.EXPO_PUBLIC_PROVIDER_SEAL_LEFT ?? `${mediaUrl}/production/app/contract/sealLeft.png`,
    pagingSealRightImage:
      process.env.EXPO_PUBLIC_PROVIDER_SEAL_RIGHT ?? `${mediaUrl}/production/app/contract/sealRight.png`,
    serviceQrImage: process.env.EXPO_PUBLIC_PROVIDER_SERVICE_QR ?? `${mediaUrl}/production/app/contract/service.png`,
  },
  /** The public website that tells where a parcel is. */
  parcelTrackingUrl:
    page.parcelTrackingUrl ?? process.env.EXPO_PUBLIC_PARCEL_TRACKING_URL ?? 'http://parcels.localhost:8081',
  /** The pictures of the example screen. */
  examplePhoto: process.env.EXPO_PUBLIC_EXAMPLE_PHOTO ?? `${mediaUrl}/production/photos/kite.jpg`,
  exampleFace: process.env.EXPO_PUBLIC_EXAMPLE_FACE ?? `${mediaUrl}/production/people/girl-3.png`,
  /**
   * The nine media hosts whose picture and video addresses can be turned into thumbnails (`h1` to `h9` in `utils/thumbnails`),
   * separated by commas.
   */
  mediaHosts: (
    page.mediaHosts ??
    process.env.EXPO_PUBLIC_MEDIA_HOSTS ??
    'store.localhost:8080,localhost:8080,video.media3.example,media4.example,media5.example,media3.example,media7.example,media8.example,media9.example'
  ).split(','),

  /** The crash-report projects; an empty one sends nothing. */
  crashReports: {
    teacher: page.crashReports ?? process.env.EXPO_PUBLIC_CRASH_REPORTS_TEACHER ?? '',
    parent: page.crashReports ?? process.env.EXPO_PUBLIC_CRASH_REPORTS_PARENT ?? '',
  },
};
