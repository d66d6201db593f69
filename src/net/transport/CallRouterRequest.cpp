#include "net/transport/CallRouterRequest.h"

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

namespace {
// Walks the document as a whole: a SOAP envelope is told apart by the namespaces of its elements.
class Envelope {
 public:
  explicit Envelope(const std::string& text) : document(text) {}

  using Place = const XmlElement*;
  Place Root() const { return &document.Root(); }
  Place End(Place parent) const { return parent + parent->size; }
  bool Is(Place element, std::string_view name, std::string_view space) const {
    return Text(element->name) == name && element->space == space;
  }
  // The first one below `parent`, however deep.
  Place Find(Place parent, std::string_view name, std::string_view space) const {
    for (Place at = parent + 1; at < End(parent); ++at) {
      if (Is(at, name, space)) return at;
    }
    return nullptr;
  }
  Place FirstChild(Place parent) const { return parent->size > 1 ? parent + 1 : nullptr; }
  XmlFields Fields(Place element) const { return {&document, element}; }
  std::string_view Text(const char* place) const { return place; }

  std::string EnglishFault(Place fault) const {
    for (Place at = fault + 1; at < End(fault); ++at) {
      if (Text(at->name) != "faultstring") continue;
      for (const XmlAttribute& attribute : document.AttributesOf(*at)) {
        if (Text(attribute.name) == "xml:lang" && Text(attribute.value) == "en-US") return std::string(Text(at->text));
      }
    }
    return "A server error occurred.";
  }

 private:
  const XmlDocument document;
};
}  // namespace

bool CallRouterRequest::ReadResult(const WWWWrapper& transfer, void* record, void (*read)(void*, XmlFields&)) {
  try {
    const Envelope envelope(transfer.Text());
    const auto body = envelope.Find(envelope.Root(), "Body", soapSpace);
    const auto answer = body ? envelope.FirstChild(body) : nullptr;
    if (answer && envelope.Is(answer, "Fault", soapSpace)) {
      state = State::Failed;
      errorCode = 0;
      debugMessage = envelope.EnglishFault(answer);
      return false;
    }
    const auto result =
        answer && envelope.Is(answer, method + "Response", routerSpace) ? envelope.FirstChild(answer) : nullptr;
    if (!result || !envelope.Is(result, method + "Result", routerSpace)) {
      throw XmlParseException("unable to parse xml", "no result of " + method);
    }
    XmlFields fields = envelope.Fields(result);
    read(record, fields);
    return true;
  } catch (const XmlParseException& error) {
    OnParseXmlError(error);
    return false;
  }
}
