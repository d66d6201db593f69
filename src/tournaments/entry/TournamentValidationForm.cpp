/*
 * Builds the form that the validation screens and the request work from. Both kinds start from
 * `FormOf`, which takes over the id, the input limits and the logo. `ForCard` then gets its texts
 * from the validation data and the string table, while `ForCode` takes its title, warning and
 * rules from the tournament's own configuration. The caller picks between them with `AsksForCard`.
 */
#include "tournaments/entry/TournamentValidationForm.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "tournaments/TournamentValidationData.h"

using StringTable::GetExpandedString;

void TournamentValidationConfig::Fields(XmlFields& f) {
  f.Attribute("enterCodeTitle", enterCodeTitle);
  f.Attribute("enterCodeWarningText", enterCodeWarningText);
  f.Attribute("agreeRulesText", agreeRulesText);
  f.Attribute("agreeRulesSubText", agreeRulesSubText);
  f.Attribute("shouldShowConfirmation", shouldShowConfirmation);
}

// A tournament may name its own text; an empty key falls back to the usual one.
static std::string TextOf(const std::string& key, const char* usualKey) {
  return GetExpandedString(key.empty() ? usualKey : key);
}

static std::string TitleString(const TournamentValidationData& data, bool isNumber) {
  if (!data.titleTextKey.empty()) return GetExpandedString(data.titleTextKey);
  // Used only without a title of its own. The order of the values has to match the placeholders in
  // the text.
  return Format(GetExpandedString("CreditCard.PleaseEnter"),
                {data.order, data.maxLength, isNumber ? "digits" : "characters",
                 data.cardType + GetExpandedString("RegisteredTradeMark")});
}

static TournamentValidationForm FormOf(const TournamentValidationData& data) {
  TournamentValidationForm form;
  form.tournamentGuid = data.tournamentGuid;
  form.isNumber = data.inputMode == "Numeric";
  // A negative length becomes 0.
  form.maxLength = std::max(data.maxLength, 0);
  form.valid = Regex(data.validRegex);
  // Without branding options the logo stays empty.
  if (data.brandingOptions) form.logo = data.brandingOptions->customOptions.customLogo;
  return form;
}

bool TournamentValidationForm::AsksForCard(const TournamentValidationData& data) {
  return data.brandingType == "CreditCard";
}

TournamentValidationForm TournamentValidationForm::ForCard(const TournamentValidationData& data) {
  TournamentValidationForm form = FormOf(data);
  // The card's logo is only a fallback; a general custom logo wins.
  if (form.logo.empty() && data.brandingOptions) form.logo = data.brandingOptions->creditCardOptions.customLogo;
  form.title = TitleString(data, form.isNumber);
  form.badCode = TextOf(data.invalidMessageKey, "CreditCard.BadCardEntry");
  form.progress = GetExpandedString("webrequest.tournamentdetails");
  // Makes `Ask` show `badCode` for a failed request too, in place of the usual failure message.
  form.tellsOfFailures = false;
  // Set without a condition, so card tournaments go through the rules screen. The second text is
  // empty.
  form.rules = {Format(TextOf(data.consentTextKey, "CreditCard.SweepstakesAcknowledgment"), {data.cardType}), ""};
  return form;
}

TournamentValidationForm TournamentValidationForm::ForCode(const TournamentValidationData& data,
                                                           const TournamentValidationConfig& config) {
  TournamentValidationForm form = FormOf(data);
  form.title = config.enterCodeTitle;
  form.warning = config.enterCodeWarningText;
  form.badCode = TextOf(data.invalidMessageKey, "TournamentValidation.BadCode");
  form.progress = GetExpandedString("webrequest.validatetournamentcode");
  // Otherwise `rules` stays unset, and the command skips the rules screen.
  if (config.shouldShowConfirmation) form.rules = {config.agreeRulesText, config.agreeRulesSubText};
  return form;
}
