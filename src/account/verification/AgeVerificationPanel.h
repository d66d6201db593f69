#pragma once
#include "account/verification/AgeVerificationSelectionPanel.h"
#include "engine/data/DateTime.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"

class ClickListener;

// Asks for e-mail address, password, birthday and country, one page each, and shows a summary. The command decides the
// pages' order. Also has the notices for excluded players.
class AgeVerificationPanel final : public BasePanel {
 public:
  struct ProfileData {
    std::string email, day, month, year;
    DateTime birthDay;
    std::string countryCode, stateCode;  // an unknown country has no code
  };

  void Init(bool isGuest);
  Ref<ClickListener> CreateClickListener() const;

  void ShowEmail();
  void ShowPassword();
  void ShowBirthday();
  void ShowLocation();
  void ShowSummary(const ProfileData& data);
  enum class Notice { Age, Country };
  void ShowNotice(Notice notice);
  void ShowEmailWarning();
  void ShowPasswordWarning();

  void ShowCountries();
  void ShowStates();
  void CloseLocationDialog();
  void SetInitialLocationCountryLabel(const std::string& countryCode, const std::string& stateCode);

  const std::string& Email() const { return emailInput->Value(); }
  const std::string& Password() const { return passwordInput->Value(); }
  ProfileData ReadProfileData() const;

 private:
  void ShowStep(GameObject* step, int number);  // 0: a page without a number
  void UpdateNextButton();
  void ListDays();
  void OnCountrySelection(const std::string& country);
  std::string CountryCode() const;

  Part<GameObject> verificationPanel{this, "verificationPanel"};
  Part<GameObject> step1{this, "step1"};
  Part<GameObject> step2{this, "step2"};
  Part<GameObject> step3{this, "step3"};
  Part<GameObject> step4{this, "step4"};
  Part<GameObject> step5{this, "step5"};
  Part<GameObject> progressDisplay{this, "progressDisplay"};
  Part<ProgressBar> progress{this, "progress"};
  Part<Label> stepsLabel{this, "steps"};

  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> backButton{this, "backButton"};
  Part<Button> nextButton{this, "nextButton"};
  Part<Button> confirmButton{this, "confirmButton"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Button> privacyButton{this, "privacyButton"};

  Part<TextInput> emailInput{this, "emailInput"};
  Part<GameObject> emailWarning{this, "emailWarning"};
  Part<TextInput> passwordInput{this, "passwordInput"};
  Part<GameObject> passwordWarning{this, "passwordWarning"};
  Part<Toggle> passwordVisibilityToggle{this, "hidePasswordButton"};

  Part<AgeVerificationSelectionPanel> monthSelection{this, "monthSelection"};
  Part<AgeVerificationSelectionPanel> daySelection{this, "daySelection"};
  Part<AgeVerificationSelectionPanel> yearSelection{this, "yearSelection"};
  std::string chosenDay;

  Part<Button> inputCountryButton{this, "inputCountryButton"};
  Part<Button> inputStateButton{this, "inputStateButton"};
  Part<Label> countryLabel{this, "countryLabel"};
  Part<Label> stateLabel{this, "stateLabel"};
  Part<GameObject> stateField{this, "stateField"};
  Part<GameObject> countryPicker{this, "countryPicker"};
  Part<GameObject> statePicker{this, "statePicker"};
  Part<AgeVerificationSelectionPanel> countrySelection{this, "countrySelection"};
  Part<AgeVerificationSelectionPanel> stateSelection{this, "stateSelection"};
  Part<Button> regionCloseButton{this, "regionCloseButton"};
  Part<Button> regionCloseButton2{this, "regionCloseButton2"};

  Part<Label> finalDay{this, "finalDay"};
  Part<Label> finalMonth{this, "finalMonth"};
  Part<Label> finalYear{this, "finalYear"};
  Part<Label> finalEmail{this, "finalEmail"};
  Part<Label> finalCountry{this, "finalCountry"};

  Part<GameObject> dialogPanel{this, "dialogPanel"};
  Part<GameObject> dialogErrorAge{this, "dialogErrorAge"};
  Part<GameObject> dialogErrorCountry{this, "dialogErrorCountry"};
  Part<Button> locationOkButton{this, "locationOkButton"};

  bool isGuest = false;
};

Ref<AgeVerificationPanel> CreateAgeVerificationPanel();
