#include "account/verification/AgeVerificationCommand.h"

#include "account/LoginLogic.h"
#include "account/care/BindEmailCommand.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/StringHelper.h"
#include "net/api/players/AddToProfileRequest.h"
#include "net/transport/Send.h"
#include "options/language/CountryConfig.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/MessagePopupCommand.h"

Ref<AgeVerificationCommand> AgeVerificationCommand::Create(BaseCommand* parent, DISPLAYS activeDisplay) {
  const auto command = TypedBaseCommand::Create(parent);
  command->activeDisplay = activeDisplay;
  return command;
}

Routine AgeVerificationCommand::RunInternal() {
  const bool isNotice = activeDisplay == DISPLAYS::AgeError || activeDisplay == DISPLAYS::CountryError;
  if (!isNotice) {
    isGuest = PlayerLogic::UnBindedPlayer();
    activeDisplay = isGuest ? DISPLAYS::Email : DISPLAYS::DOB;
  }
  co_await CountryConfig::Load(Ref<BaseCommand>(this));

  ageVerificationPanel = OwnPanel(this, CreateAgeVerificationPanel());
  ageVerificationPanel->Init(isGuest);
  ageVerificationPanel->SetInitialLocationCountryLabel(CountryConfig::usCountryLetterCode, "AL");
  UpdateDisplay();
  co_await ListenToSteps();
  ageVerificationPanel->Destroy();
}

Routine AgeVerificationCommand::ListenToSteps() {
  const auto clicks = ageVerificationPanel->CreateClickListener();
  while (activeDisplay != DISPLAYS::None) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (clicked == "Button_Next") GoToNextStep();
    if (clicked == "Button_Back" || clicked == ApplicationEventManager::AndroidBackKeyName) GoToPrevStep();
    if (clicked == "Button_Confirm" && co_await Confirm()) co_return;
    if (clicked == "Button_Cancel" || clicked == "Button_Close" || clicked == "Button_OK") co_return;
    if (clicked == "Button_Country") ageVerificationPanel->ShowCountries();
    if (clicked == "Button_State") ageVerificationPanel->ShowStates();
    if (clicked == "Close_Region") ageVerificationPanel->CloseLocationDialog();
    if (clicked == "Button_Privacy_Policy") OptionsLogic::Privacy();
  }
}

void AgeVerificationCommand::GoToNextStep() {
  switch (activeDisplay) {
    case DISPLAYS::Email:
      if (!StringHelper::ValidateEmail(ageVerificationPanel->Email())) return ageVerificationPanel->ShowEmailWarning();
      activeDisplay = DISPLAYS::Password;
      break;
    case DISPLAYS::Password:
      if (!LoginLogic::passwordSignupRE.IsIn(ageVerificationPanel->Password())) {
        return ageVerificationPanel->ShowPasswordWarning();
      }
      activeDisplay = DISPLAYS::DOB;
      break;
    case DISPLAYS::DOB: activeDisplay = DISPLAYS::Location; break;
    case DISPLAYS::Location: activeDisplay = DISPLAYS::Confirm; break;
    default: break;
  }
  UpdateDisplay();
}

void AgeVerificationCommand::GoToPrevStep() {
  switch (activeDisplay) {
    case DISPLAYS::Password: activeDisplay = DISPLAYS::Email; break;
    case DISPLAYS::DOB: activeDisplay = isGuest ? DISPLAYS::Password : DISPLAYS::None; break;
    case DISPLAYS::Location: activeDisplay = DISPLAYS::DOB; break;
    case DISPLAYS::Confirm: activeDisplay = DISPLAYS::Location; break;
    default: activeDisplay = DISPLAYS::None; break;  // back from the first page or a notice
  }
  UpdateDisplay();
}

void AgeVerificationCommand::UpdateDisplay() {
  using Notice = AgeVerificationPanel::Notice;
  switch (activeDisplay) {
    case DISPLAYS::Email: return ageVerificationPanel->ShowEmail();
    case DISPLAYS::Password: return ageVerificationPanel->ShowPassword();
    case DISPLAYS::DOB: return ageVerificationPanel->ShowBirthday();
    case DISPLAYS::Location: return ageVerificationPanel->ShowLocation();
    case DISPLAYS::Confirm:
      profileData = ageVerificationPanel->ReadProfileData();
      return ageVerificationPanel->ShowSummary(profileData);
    case DISPLAYS::AgeError: return ageVerificationPanel->ShowNotice(Notice::Age);
    case DISPLAYS::CountryError: return ageVerificationPanel->ShowNotice(Notice::Country);
    case DISPLAYS::Fail:
    case DISPLAYS::None: return;
  }
}

RoutineOf<bool> AgeVerificationCommand::Confirm() {
  if (profileData.countryCode.empty()) {
    activeDisplay = DISPLAYS::Location;
    UpdateDisplay();
    co_return false;
  }
  if (isGuest && !co_await BindGuest()) co_return false;
  co_await RunWithSuspend(Submit());
  co_return true;
}

RoutineOf<bool> AgeVerificationCommand::BindGuest() {
  const std::string password = ageVerificationPanel->Password();
  if (!LoginLogic::passwordSignupRE.IsIn(password)) {
    co_await ShowMessage("InvalidPassword", StringTable::GetString("EnterValidPassword"));
    co_return false;
  }
  const auto binding = BindEmailCommand::Create(this, ageVerificationPanel->Email(), password);
  binding->messageKey = "webrequest.processemail";
  binding->showFailure = false;
  co_await Call(binding);
  if (binding->outcome == BindEmailCommand::Outcome::Refused) {
    co_await ShowMessage("UnableToSaveAccount",
                         binding->errorMessage.empty()
                             ? StringTable::GetExpandedString("error.text.errorCannotConnectToServer")
                             : binding->errorMessage);
  }
  co_return binding->outcome == BindEmailCommand::Outcome::Bound;
}

Routine AgeVerificationCommand::Submit() {
  const auto request = New<AddToProfileRequest>();
  request->dateOfBirth = profileData.birthDay;
  request->emailAddress = profileData.email;
  request->countryCode = profileData.countryCode;
  request->stateCode = profileData.stateCode;
  success = co_await Send(this, request, StringTable::GetString("webrequest.addingtoprofile"));
  if (success) SessionLogic::VerifyPlayer(*request);
}

Routine AgeVerificationCommand::ShowMessage(std::string titleKey, std::string text) {
  ageVerificationPanel->Activate(false);
  const MessagePopupButton ok{ZuzuStrings::Ok(), [] { return false; }};
  co_await Call(MessagePopupCommand::Create(this, OneButtonPopup(StringTable::GetString(titleKey), text, ok)));
  ageVerificationPanel->Activate(true);
}
