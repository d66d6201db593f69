#pragma once
#include "account/verification/AgeVerificationPanel.h"
#include "core/commands/TypedBaseCommand.h"

// Asks for the birthday and the country that a tournament wants to know, and binds a guest's account on the way. Or
// tells a player that their age or country keeps them out.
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
  RoutineOf<bool> Confirm();  // Whether the screen has done its work.
  RoutineOf<bool> BindGuest();
  Routine Submit();
  Routine ShowMessage(std::string titleKey, std::string text);

  DISPLAYS activeDisplay = DISPLAYS::Email;
  bool isGuest = false;
  AgeVerificationPanel::ProfileData profileData;
  Ref<AgeVerificationPanel> ageVerificationPanel;
};
