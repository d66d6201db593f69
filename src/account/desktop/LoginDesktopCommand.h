#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/strings/LanguageId.h"

class DarkOverlayPanel;
class JexLogoPanel;

// The desktop's counterpart of `LoginCommand`: signs the player in after the title screen.
class LoginDesktopCommand final : public TypedBaseCommand<LoginDesktopCommand> {
 public:
  enum class CommandResult { None, Success };
  CommandResult result = CommandResult::None;

 private:
  // Each screen returns the next one. After an empty `Screen` the player is signed in.
  struct Screen {
    using Run = RoutineOf<Screen> (LoginDesktopCommand::*)();
    Screen(Run run = nullptr) : run(run) {}
    Run run;
  };
  Routine RunInternal() override;
  RoutineOf<Screen> SignInExistingUser();
  RoutineOf<Screen> Entrance();
  RoutineOf<Screen> RunSignIn();
  RoutineOf<Screen> RunSignUp();
  RoutineOf<Screen> RunRecoverAccount();

  Routine CheckLoginCredentials();
  Routine CloseDown();

  // The logo stays from the first entrance to the end, and so do the buttons beside it.
  Routine ShowLogo();
  Routine ListenForClick();
  Ref<JexLogoPanel> logoPanel;
  Ref<DarkOverlayPanel> overlayPanel;
  Ref<::Run> logoClicks;

  bool HasLanguageChanged() const;
  LanguageId selectedLanguage = LanguageId::None;  // to save with the account; None: no change
};
