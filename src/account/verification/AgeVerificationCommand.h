#pragma once
#include "account/verification/AgeVerificationPanel.h"
#include "core/commands/TypedBaseCommand.h"

// Asks for the birthday and country that a tournament requires, and binds a guest's account. Can also tell players that
// their age or country excludes them.
class AgeVerificationCommand final : public TypedBaseCommand<AgeVerificationCommand> {
 public:
  enum class DISPLAYS { Email, DOB, Password, Confirm, Fail, None, AgeError, CountryError, Location };

  using TypedBaseCommand::Create;
  static Ref<AgeVerificationCommand> Create(BaseCommand* parent, DISPLAYS activeDisplay);

  bool success = false;  // The server knows the player's age.

 private:
  Routine RunInternal() override;
  Routine ListenToSteps();
  void GoToNextStep();
  void GoToPrevStep();
  void UpdateDisplay();
  RoutineOf<bool> Confirm();  // returns true if the screen can close
  RoutineOf<bool> BindGuest();
  Routine Submit();
  Routine ShowMessage(std::string titleKey, std::string text);

  DISPLAYS activeDisplay = DISPLAYS::Email;
  bool isGuest = false;
  AgeVerificationPanel::ProfileData profileData;
  Ref<AgeVerificationPanel> ageVerificationPanel;
};
