/*
 * Logs as warnings what the record code has not marked as read. Report walks the flat element
 * array in document order: an unmarked element is written out with its whole subtree, and a marked
 * one has its attributes checked before the walk enters its children.
 */
#include "engine/data/UnknownXml.h"

#include "engine/data/XmlWriter.h"
#include "engine/object/Log.h"

static void Write(XmlWriter& writer, const XmlDocument& document, const XmlElement& element) {
  writer.Begin(document.TextAt(element.name));
  for (const auto& [name, value] : document.AttributesOf(element)) {
    writer.Attribute(document.TextAt(name), document.TextAt(value));
  }
  writer.Text(document.TextAt(element.text));
  const XmlElement* const end = &element + element.size;
  for (const XmlElement* child = &element + 1; child != end; child += child->size) Write(writer, document, *child);
  writer.End();
}

void UnknownXmlLog::Report(const XmlDocument& document) {
  const auto log = [&](const std::string& what, const XmlElement& where) {
    Log(LogLevel::Warning, "Unknown Element: " + what + " at " + document.PlaceOf(where));
  };
  // ParseXml takes the root directly, without marking it; left out here, the whole document would
  // be logged as unknown.
  elements.insert(&document.Root());
  const XmlElement* const end = &document.Root() + document.Root().size;
  for (const XmlElement* element = &document.Root(); element != end;) {
    if (!elements.contains(element)) {
      XmlWriter writer;
      Write(writer, document, *element);
      log(writer.Xml(), *element);
      // Jumps over the subtree, which has just been written.
      element += element->size;
      continue;
    }
    for (const XmlAttribute& attribute : document.AttributesOf(*element)) {
      const std::string_view name = document.TextAt(attribute.name);
      if (!attributes.contains(&attribute) && !name.starts_with("xmlns")) log(std::string(name), *element);
    }
    ++element;
  }
  // The sets hold addresses that a later document could reuse.
  elements.clear();
  attributes.clear();
}
