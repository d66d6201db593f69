#pragma once
#include "core/strings/StringTable.h"
#include "engine/data/Enumeration.h"

class Request;
class XmlFields;

// The field of a sign-in screen that an error belongs to.
ENUM(PanelErrorLocation, NONE, USER, PASSWORD, EMAIL, GENERIC)

// The texts for failed sign-ins and sign-ups: the packaged file "loginErrorConfig".
struct LoginErrorConfig {
  static constexpr const char* XmlName = "loginErrorConfig";
  using Context = StringTable::Context;  // further facts from the caller, for the rules and their texts

  struct ErrorTextInfo {
    std::string type;                       // class name of the request
    std::string gsErrorCode, apiErrorCode;  // by name: of the game server, of the store API
    std::string context;                    // applies only if the caller's context has this key
    std::string ignore;                     // doesn't apply if the caller's context has this key
    std::string text;                       // string table key
    PanelErrorLocation field = PanelErrorLocation::NONE;
    bool ignoreError = false;  // a known error that isn't shown

    void Fields(XmlFields& f);
  };
  std::vector<ErrorTextInfo> errorList;
  void Fields(XmlFields& f);

  static void Init();
  static void SetRules(LoginErrorConfig rules);
  static const ErrorTextInfo* GetErrorInfo(const Request& request, const Context& context = {});
  static const ErrorTextInfo* GetError(const Request& request, const Context& context = {});  // null for ignored errors
  static bool HasError(const Request& request, const Context& context = {}) { return GetErrorInfo(request, context); }
  static bool RequestMatchesError(const Request& request, const ErrorTextInfo& info);
};
