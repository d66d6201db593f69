#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/strings/LanguageId.h"

class DarkOverlayPanel;
class JexLogoPanel;

// What `LoginCommand` is on handsets: everything between the title and a signed-in player. The saved cookie, or the
// entrance with the screens behind it.
class LoginDesktopCommand final : public TypedBaseCommand<LoginDesktopCommand> {
 public:
  enum class CommandResult { None, Success };
  CommandResult result = CommandResult::None;

 private:
  // One screen at a time: each answers with the next, and without one the player is signed in.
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
  LanguageId selectedLanguage = LanguageId::None;  // that the account gets; None: it keeps its own
};
