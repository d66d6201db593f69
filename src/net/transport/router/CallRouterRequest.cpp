#include "net/transport/router/CallRouterRequest.h"

#include "net/transport/FormFields.h"
#include "net/transport/WWWWrapper.h"

static constexpr std::string_view soapSpace = "http://schemas.xmlsoap.org/soap/envelope/";
static constexpr std::string_view routerSpace = "Rurozidiv.Jex.GameServer";

void CallRouterResult::Fields(XmlFields& f) {
  f.Element("RC", RC);
  f.Element("DBG", DBG);
}

std::string CallRouterRequest::GetBody() const {
  FormFields form(FormFields::Flags::Words);
  AddFields(form);
  return form.Encode();
}

void CallRouterRequest::Take(const CallRouterResult& record) {
  errorCode = record.RC;
  state = errorCode ? State::Failed : State::Ok;
  debugMessage = record.DBG;
}

static std::string EnglishFault(const XmlFields& fault) {
  for (XmlFields text : fault.Children("faultstring")) {
    std::string language, message;
    text.Attribute("xml:lang", language);
    text.Text(message);
    if (language == "en-US") return message;
  }
  return "A server error occurred.";
}

bool CallRouterRequest::ReadResult(const WWWWrapper& transfer, void* record, void (*read)(void*, XmlFields&)) {
  try {
    const XmlDocument document(transfer.Text());
    const XmlFields body = XmlFields(document).Find("Body", soapSpace);
    const XmlFields answer = body ? body.FirstChild() : body;
    if (answer && answer.Is("Fault", soapSpace)) {
      state = State::Failed;
      errorCode = 0;
      debugMessage = EnglishFault(answer);
      return false;
    }
    XmlFields result = answer && answer.Is(method + "Response", routerSpace) ? answer.FirstChild() : XmlFields();
    if (!result || !result.Is(method + "Result", routerSpace)) {
      throw XmlParseException("unable to parse xml", "no result of " + method);
    }
    read(record, result);
    return true;
  } catch (const XmlParseException& error) {
    OnParseXmlError(error);
    return false;
  }
}
