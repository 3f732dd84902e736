/*
 * Hooks the account area into the app's navigation. The augmentation adds the area's route names
 * to the shared `Routes` type, and the table gives each of them a loader and the name of the
 * export to take from the loaded module. A dynamic `import()` runs when its arrow function is
 * called, so building the table loads no screen.
 */
import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';

declare module '@/app/navigation/routes' {
  interface Routes {
    Member: undefined;
    Login: undefined;
    NormalRegist: undefined;
    ResetPassword: undefined;
    ServiceTerm: undefined;
    Settings: undefined;
    AboutUS: undefined;
    EditAvatar: undefined;
    EditNickname: undefined;
    UserFeedback: undefined;
  }
}

/**
 * The second argument has to match a named export of the imported module.
 */
export const accountScreens: ScreenTable = {
  Member: lazyScreen(() => import('./member/MemberScreen'), 'MemberScreen'),
  Login: lazyScreen(() => import('./login/LoginScreen'), 'LoginScreen'),
  NormalRegist: lazyScreen(() => import('./register/RegistrationScreen'), 'RegistrationScreen'),
  ResetPassword: lazyScreen(() => import('./reset/ResetPasswordScreen'), 'ResetPasswordScreen'),
  ServiceTerm: lazyScreen(() => import('./terms/ServiceTermScreen'), 'ServiceTermScreen'),
  Settings: lazyScreen(() => import('./settings/SettingsScreen'), 'SettingsScreen'),
  AboutUS: lazyScreen(() => import('./settings/AboutUsScreen'), 'AboutUsScreen'),
  EditAvatar: lazyScreen(() => import('./profile/EditAvatarScreen'), 'EditAvatarScreen'),
  EditNickname: lazyScreen(() => import('./profile/EditNicknameScreen'), 'EditNicknameScreen'),
  UserFeedback: lazyScreen(() => import('./feedback/UserFeedbackScreen'), 'UserFeedbackScreen'),
};
