#ifndef NDEBUG
#include "engine/data/XmlTrace.h"

#include "engine/data/Format.h"
#include "engine/object/Log.h"

static int readers = 0;
DebugXmlReader::DebugXmlReader() { ++readers; }
DebugXmlReader::~DebugXmlReader() { --readers; }

namespace XmlTrace {
static void DebugMethod(const std::string& text) { Log(LogLevel::Info, text); }

void AskedForAttribute(const char* name, const char* value) {
  if (readers > 0) DebugMethod(Format("GetAttribute({0}) -> {1}", {name, value ? value : ""}));
}
void AskedForElement(const XmlDocument& document, const char* name, const XmlElement* found) {
  if (readers == 0) return;
  DebugMethod(Format("IsStartElement({0}) -> {1}", {name ? name : "", found != nullptr}));
  if (!found) return;
  DebugMethod("ReadSubtree");
  if (const std::string text = document.TextAt(found->text); !text.empty()) {
    DebugMethod(Format("ReadString() -> {0}", {text}));
  }
}
}  // namespace XmlTrace
#endif
