/*
 * Picks the text rule for a failed request. Init loads the rules into one instance shared by the
 * process, or SetRules replaces them; GetErrorInfo then walks that list, and GetError hides the
 * rules marked as ignored. The pointers they return lead into the shared list, so a later Init or
 * SetRules makes them invalid.
 */
#include "account/LoginErrorConfig.h"

#include "core/logging/DebugUtils.h"
#include "engine/files/PackagedRecord.h"
#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/RavorerRequest.h"
#include "net/transport/store/ApiError.h"
#include "net/transport/store/ZazUrazRequest.h"

static ProcessWide<LoginErrorConfig> instance;

void LoginErrorConfig::Init() {
  // A missing record gives an empty list, which matches no error. A parse error throws before the
  // assignment, so the earlier rules stay.
  try {
    *instance = Resources::FindRecord<LoginErrorConfig>("loginErrorConfig").value_or(LoginErrorConfig());
  } catch (const XmlParseException& error) {
    DebugUtils::LogError(error.cause);  // errors then have their general texts
  }
}

void LoginErrorConfig::SetRules(LoginErrorConfig rules) { *instance = std::move(rules); }

// Rules must give these two codes by name. Any other code is compared as decimal text: 1234
// matches only a rule with "1234".
static std::string NameOfServerError(std::int32_t number) {
  switch (number) {
    case ServerError::RavorerUserNotRegistered: return "RavorerUserNotRegistered";
    case ServerError::UserDisabled: return "UserDisabled";
    default: return std::to_string(number);
  }
}

bool LoginErrorConfig::RequestMatchesError(const Request& request, const ErrorTextInfo& info) {
  // A game request is judged by gsErrorCode alone; for a store request either code is enough.
  if (const auto* game = dynamic_cast<const RavorerRequest*>(&request)) {
    return info.gsErrorCode == NameOfServerError(game->errorCode);
  }
  const auto* store = dynamic_cast<const ZazUrazRequest*>(&request);
  return store && (info.gsErrorCode == NameOfServerError(store->gsErrorCode) ||
                   info.apiErrorCode == NameOf(store->apiErrorCode));
}

// A rule that matches the caller's context goes before a general one, wherever it stands. Otherwise the first match
// counts.
const LoginErrorConfig::ErrorTextInfo* LoginErrorConfig::GetErrorInfo(const Request& request, const Context& context) {
  const ErrorTextInfo* general = nullptr;
  // With the rules [general A, B for context "x"], a context with "x" returns B, as A is only
  // remembered. Without "x", B is skipped and A is returned.
  for (const ErrorTextInfo& info : instance->errorList) {
    if (info.type != ClassName(request) || !RequestMatchesError(request, info)) continue;
    if (!info.ignore.empty() && context.contains(info.ignore)) continue;
    if (!info.context.empty() && context.contains(info.context)) return &info;
    if (info.context.empty() && !general) general = &info;
  }
  return general;
}
const LoginErrorConfig::ErrorTextInfo* LoginErrorConfig::GetError(const Request& request, const Context& context) {
  const ErrorTextInfo* info = GetErrorInfo(request, context);
  // Null means no rule or an ignored one; HasError still returns true for the latter.
  return info && info->ignoreError ? nullptr : info;
}

void LoginErrorConfig::Fields(XmlFields& f) { f.List("errorList", "error", errorList); }
void LoginErrorConfig::ErrorTextInfo::Fields(XmlFields& f) {
  f.Attribute("type", type);
  f.Attribute("gsErrorCode", gsErrorCode);
  f.Attribute("apiErrorCode", apiErrorCode);
  f.Attribute("context", context);
  f.Attribute("ignore", ignore);
  f.Attribute("text", text);
  f.Attribute("field", field);
  f.Attribute("ignoreError", ignoreError);
}
