/*
 * Describes the calls that fetch a script, report its outcome and add a line to its log.
 * `AutomationRequestHandler::Execute` takes the path and the form from a request, sends them and
 * hands the reply back to it, which fills `response`.
 */
#pragma once
#include "debug/scripts/ScriptVariables.h"
#include "engine/web/WebForm.h"
#include "net/transport/Request.h"

// A request to the server that provides test scripts and collects their results. Failures are reported in the header
// "ERROR".
class AutomationRequest : public Request {
 public:
  // Has no slash in front, because `AddressOf` inserts one.
  virtual std::string GetUrlPath() const = 0;
  // The default form has one dummy field; requests that carry data override it.
  virtual WebForm GetBody() const;

 private:
  // The base class parses first and the header is checked afterwards, so `response` can be set
  // although the request has failed.
  void ParseResponseInternal(const WWWWrapper& transfer) override;
};

class GetScriptRequest final : public AutomationRequest {
 public:
  // `AutomationServer` treats any result but SUCCESS as having no script.
  NESTED_ENUM(Result, SUCCESS, UNKNOWN_FAILURE, SCRIPT_NOT_FOUND)
  struct Response {
    static constexpr const char* XmlName = "getScriptResponse";
    Result result = Result::SUCCESS;
    std::string script, scriptId;  // the name of its file, and the server's id of this run
    // Applied before the script file is imported.
    std::vector<SetVar> setvars;
    void Fields(XmlFields& f);
  };
  std::shared_ptr<Response> response;  // null until a script has arrived

  std::string GetUrlPath() const override { return "getscript"; }

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) override { response = ParseXmlResponse<Response>(transfer); }
};

class SetScriptStatusRequest final : public AutomationRequest {
 public:
  NESTED_ENUM(Status, SUCCESS, FAILED)
  NESTED_ENUM(Result, SUCCESS, SCRIPT_NOT_FOUND, UNKNOWN_ERROR)
  struct Response {
    static constexpr const char* XmlName = "setScriptStatusResponse";
    Result result = Result::SUCCESS;
    void Fields(XmlFields& f) { f.Attribute("result", result); }
  };
  // Both come from the order that started the run and tell the server which run is meant.
  std::string scriptId, scriptName;
  Status status = Status::SUCCESS;
  // Null until a reply has been parsed; an error reply sets UNKNOWN_ERROR.
  std::shared_ptr<Response> response;

  std::string GetUrlPath() const override { return "setstatus"; }
  WebForm GetBody() const override;

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) override { response = ParseXmlResponse<Response>(transfer); }
  void ParseErrorResponse(const WWWWrapper& transfer) override;
};

class AddLogMessageRequest final : public AutomationRequest {
 public:
  NESTED_ENUM(Result, SUCCESS, UNKNOWN_FAILURE, SCRIPT_NOT_FOUND)
  struct Response {
    static constexpr const char* XmlName = "addLogMessageResponse";
    Result result = Result::SUCCESS;
    void Fields(XmlFields& f) { f.Attribute("result", result); }
  };
  // The message may contain markup: `FailScript` wraps its listing in a "pre" element.
  std::string scriptId, scriptName, message;
  std::shared_ptr<Response> response;

  std::string GetUrlPath() const override { return "addlogmessage"; }
  WebForm GetBody() const override;

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) override { response = ParseXmlResponse<Response>(transfer); }
  void ParseErrorResponse(const WWWWrapper& transfer) override;
};
