export const applicationId = 'com.kindergarten.school.parent';
