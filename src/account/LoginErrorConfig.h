#pragma once
#include "core/strings/StringTable.h"
#include "engine/data/Enumeration.h"

class Request;
class XmlFields;

// The field of a sign-in screen that an error belongs to.
ENUM(PanelErrorLocation, NONE, USER, PASSWORD, EMAIL, GENERIC)

// How failed sign-ins and sign-ups are explained: the packaged file "loginErrorConfig".
struct LoginErrorConfig {
  static constexpr const char* XmlName = "loginErrorConfig";
  using Context = StringTable::Context;  // what the caller knows besides, for the rules and their texts

  struct ErrorTextInfo {
    std::string type;                       // of the request
    std::string gsErrorCode, apiErrorCode;  // by name: of the game server, of the store API
    std::string context;                    // wins when the caller's context has this key
    std::string ignore;                     // doesn't apply when it has this one
    std::string text;                       // key
    PanelErrorLocation field = PanelErrorLocation::NONE;
    bool ignoreError = false;  // known, and not to be told

    void Fields(XmlFields& f);
  };
  std::vector<ErrorTextInfo> errorList;
  void Fields(XmlFields& f);

  static void Init();
  static void SetRules(LoginErrorConfig rules);
  static const ErrorTextInfo* GetErrorInfo(const Request& request, const Context& context = {});
  static const ErrorTextInfo* GetError(const Request& request, const Context& context = {});  // none to be ignored
  static bool HasError(const Request& request, const Context& context = {}) { return GetErrorInfo(request, context); }
  static bool RequestMatchesError(const Request& request, const ErrorTextInfo& info);
};
