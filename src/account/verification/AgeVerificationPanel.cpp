#include "account/verification/AgeVerificationPanel.h"

#include "account/verification/PlayerVerificationLogic.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "options/language/CountryConfig.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateAgeVerificationPanel, AgeVerificationPanel, "AgeVerificationPanel", FixedSize)

using namespace PlayerVerificationLogic;

static void EmptyInput(TextInput* input) { input->SetValue(""); }

void AgeVerificationPanel::Init(bool playsAsGuest) {
  isGuest = playsAsGuest;
  emailInput->SetValue(isGuest ? "" : PlayerLogic::CurrentPlayer()->email);
  emailInput->onTap.Add(this, EmptyInput);
  passwordInput->SetPlaceholder(StringTable::GetExpandedString("LoginPanel.signupinput.password"));
  passwordInput->onTap.Add(this, EmptyInput);
  passwordVisibilityToggle->onChange.Add(this, [this](Toggle* toggle) { passwordInput->SetMasked(!toggle->Value()); });

  monthSelection->Init(ListOfMonths(), AgeVerificationSelectionPanel::Rows::Translated);
  yearSelection->Init(ListOfYears());
  ListDays();
  for (AgeVerificationSelectionPanel* wheel : {&*monthSelection, &*yearSelection}) {
    wheel->onSelection.Add(this, [this](const std::string&) { ListDays(); });
  }
  yearSelection->onSelection.Add(this, [this](const std::string&) { UpdateNextButton(); });
  daySelection->onSelection.Add(this, [this](const std::string& day) { chosenDay = day; });
  countrySelection->onSelection.Add(this, &AgeVerificationPanel::OnCountrySelection);
  stateSelection->onSelection.Add(this, [this](const std::string& state) { stateLabel->SetText(state); });
}

Ref<ClickListener> AgeVerificationPanel::CreateClickListener() const {
  return ListenTo(privacyButton, closeButton, cancelButton, nextButton, confirmButton, backButton, locationOkButton,
                  inputCountryButton, inputStateButton, regionCloseButton, regionCloseButton2);
}

// ---- The pages
void AgeVerificationPanel::ShowStep(GameObject* step, int number) {
  const int maxSteps = isGuest ? 4 : 2;
  CloseLocationDialog();
  for (GameObject* other : {&*step1, &*step2, &*step3, &*step4, &*step5}) other->SetActive(other == step);
  const bool isFirst = number == 1, isLast = step == step5;
  cancelButton->gameObject->SetActive(isFirst);
  backButton->gameObject->SetActive(!isFirst);
  nextButton->gameObject->SetActive(!isLast);
  confirmButton->gameObject->SetActive(isLast);
  UpdateNextButton();

  static constexpr const char* keys[] = {"oneof", "twoof", "threeof", "fourof"};
  progressDisplay->SetActive(number > 0);
  if (number == 0) return;
  progress->SetValue(float(number) / float(maxSteps));
  stepsLabel->SetText(StringTable::GetFormattedString(keys[number - 1], ToText(maxSteps)));
}

void AgeVerificationPanel::UpdateNextButton() {
  nextButton->SetEnabled(!step3->IsActive() || IsBirthYear(yearSelection->GetSelectedString()));
}

void AgeVerificationPanel::ShowEmail() {
  ShowStep(step1, 1);
  emailWarning->SetActive(false);
}
void AgeVerificationPanel::ShowPassword() {
  ShowStep(step2, 2);
  passwordWarning->SetActive(false);
}
void AgeVerificationPanel::ShowBirthday() { ShowStep(step3, isGuest ? 3 : 1); }
void AgeVerificationPanel::ShowLocation() { ShowStep(step4, isGuest ? 4 : 2); }
void AgeVerificationPanel::ShowSummary(const ProfileData& data) {
  ShowStep(step5, 0);
  finalDay->SetText(data.day);
  finalMonth->SetText(StringTable::GetString(data.month));
  finalYear->SetText(data.year);
  finalEmail->SetText(data.email);
  finalCountry->SetText(countryLabel->Text() + (data.stateCode.empty() ? "" : ", " + data.stateCode));
}
void AgeVerificationPanel::ShowNotice(Notice notice) {
  verificationPanel->SetActive(false);
  dialogErrorAge->SetActive(notice == Notice::Age);
  dialogErrorCountry->SetActive(notice == Notice::Country);
  dialogPanel->SetActive(true);
}
void AgeVerificationPanel::ShowEmailWarning() {
  emailWarning->SetActive(true);
  emailInput->ShowError(true);
}
void AgeVerificationPanel::ShowPasswordWarning() {
  passwordWarning->SetActive(true);
  passwordInput->ShowError(true);
}

// The chosen day stays, and comes back after a month that is too short for it.
void AgeVerificationPanel::ListDays() {
  daySelection->ClearList();
  daySelection->Init(ListOfDays(monthSelection->GetSelectedString(), yearSelection->GetSelectedString()));
  if (!chosenDay.empty()) daySelection->Select(chosenDay);
}

// ---- Country and state
std::string AgeVerificationPanel::CountryCode() const {
  for (const auto& country : CountryConfig::Instance().countries) {
    if (country.name == countryLabel->Text()) return country.abbreviation;
  }
  return {};
}

void AgeVerificationPanel::ShowCountries() {
  CloseLocationDialog();
  countryPicker->SetActive(true);
  countrySelection->Init(ListOfCountries());
  countrySelection->Select(countryLabel->Text());
}
void AgeVerificationPanel::ShowStates() {
  CloseLocationDialog();
  statePicker->SetActive(true);
  stateSelection->Init(ListOfStatesForCountry(countryLabel->Text()));
  stateSelection->Select(stateLabel->Text());
}
void AgeVerificationPanel::CloseLocationDialog() {
  countryPicker->SetActive(false);
  statePicker->SetActive(false);
}

void AgeVerificationPanel::OnCountrySelection(const std::string& country) {
  countryLabel->SetText(country);
  stateField->SetActive(CountryCode() == CountryConfig::usCountryLetterCode);
}

void AgeVerificationPanel::SetInitialLocationCountryLabel(const std::string& countryCode,
                                                          const std::string& stateCode) {
  const auto* country = CountryConfig::FindCountryByCode(countryCode);
  stateLabel->SetText(stateCode);
  OnCountrySelection(country ? country->name : "");
}

AgeVerificationPanel::ProfileData AgeVerificationPanel::ReadProfileData() const {
  const DateTime born = ReadBirthday(daySelection->GetSelectedString(), monthSelection->GetSelectedString(),
                                     yearSelection->GetSelectedString());
  ProfileData data{.email = Email(),
                   .day = ToText(born.DayOfMonth()),
                   .month = ListOfMonths()[std::size_t(born.Month() - 1)],
                   .year = ToText(born.Year()),
                   .birthDay = born,
                   .countryCode = CountryCode()};
  if (data.countryCode == CountryConfig::usCountryLetterCode) data.stateCode = stateLabel->Text();
  return data;
}
