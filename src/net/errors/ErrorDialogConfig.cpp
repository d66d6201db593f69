/*
 * Reads the dialog rules from XML and matches single values against the rules' patterns. Load
 * fetches the record, and the nested Fields methods describe its rules, filters, dialogs and
 * buttons. If the record is absent or can't be parsed, built-in rules take its place, so a failed
 * request can still get a dialog.
 */
#include "net/errors/ErrorDialogConfig.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "engine/files/PackagedRecord.h"

void ErrorDialogConfig::Fields(XmlFields& f) {
  f.Element("assetErrorDialog", assetErrorDialog);
  f.List("requests", "request", requests);
}
void ErrorDialogConfig::Request::Fields(XmlFields& f) {
  f.List("filters", nullptr, filters);
  f.Element("dialog", dialog);
}
void ErrorDialogConfig::Filter::Fields(XmlFields& f) {
  // An element with another name keeps the default Include mode.
  if (f.Is("exclude")) mode = FilterMode::Exclude;
  f.Attribute("type", type);
  f.Attribute("context", context);
  f.Attribute("transportError", transportError);
  f.Attribute("httpStatus", httpStatus);
  f.Attribute("apiError", apiError);
  f.Attribute("serverError", serverError);
  f.Attribute("isRepeatable", isRepeatable);
  f.Attribute("debugMessage", debugMessage);
}
void ErrorDialogConfig::Dialog::Fields(XmlFields& f) {
  f.Element("mainText", mainText);
  f.Element("subText", subText);
  f.List("buttons", "button", buttons);
}
void ErrorDialogConfig::Button::Fields(XmlFields& f) {
  f.Attribute("action", action);
  f.Attribute("label", label);
}

bool ErrorDialogConfig::Filter::Fits(std::string_view matcher, std::string_view text) {
  if (matcher.empty()) return true;
  // Strips one "!" and negates the rest: "!list:401,403" gives true for "500" and false for "401".
  // A bare "!" leaves an empty pattern, which matches everything, so it matches nothing.
  if (matcher.starts_with("!")) return !Fits(matcher.substr(1), text);
  if (matcher.starts_with("list:")) {
    const auto values = Split(matcher.substr(5), ",");
    return std::find(values.begin(), values.end(), text) != values.end();
  }
  if (matcher.starts_with("regex:")) return Regex(std::string(matcher.substr(6))).IsIn(text);
  return matcher == text;
}

static ErrorDialogConfig PlainRules() {
  ErrorDialogConfig config;
  config.assetErrorDialog = {"${error.request}", {}, {{ErrorDialogAction::Retry, "${button.retry}"}}};
  // The one filter has only empty patterns, so this rule fits every request.
  config.requests.push_back(
      {{ErrorDialogConfig::Filter{}},
       {"${error.request}", "#{request.debugMessage}", {{ErrorDialogAction::Close, "${panelCloseButtonText}"}}}});
  return config;
}
ErrorDialogConfig ErrorDialogConfig::Load() {
  try {
    if (auto rules = Resources::FindRecord<ErrorDialogConfig>("Config/errorDialogConfig")) return *std::move(rules);
  } catch (const XmlParseException& error) {
    DebugUtils::LogError(error.cause);
  }
  return PlainRules();
}
