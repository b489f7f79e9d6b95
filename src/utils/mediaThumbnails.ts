export const getVideoThumbnail = (url: string) => url || undefined;
