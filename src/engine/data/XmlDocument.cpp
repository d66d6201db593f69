/*
 * Loads a document in either form and tells where an element stands in it. Since elements lie flat
 * in document order, indexes and paths are worked out from addresses, so an element passed in must
 * belong to this document's own array.
 */
#include "engine/data/XmlDocument.h"

#include <cstring>

void XmlDocument::Fail(const std::string& cause) { throw XmlParseException("unable to parse xml", cause); }

XmlDocument::XmlDocument(std::string data) : texts(std::move(data)) {
  if (texts.size() > largest) Fail("larger than 64 MB");
  // The packed form is a zlib stream, which starts with a letter that no XML text can start with.
  if (texts.starts_with('x'))
    ReadPacked();
  else
    ReadText();
}

const char* XmlDocument::NamespaceOf(const XmlElement& element) const {
  const auto index = std::size_t(&element - elements.data());
  return index < namespaces.size() ? TextAt(namespaces[index]) : "";
}

std::string XmlDocument::PlaceOf(const XmlElement& target) const {
  std::string place;
  const XmlElement* at = elements.data();
  for (int number = 1;;) {
    place.append("/").append(TextAt(at->name));
    if (number > 1) place.append("[").append(std::to_string(number)).append("]");
    if (at == &target) break;
    // Goes down into the child whose subtree holds the target; a child whose subtree ends before
    // the target is passed over.
    const XmlElement* child = at + 1;
    while (child + child->size <= &target) child += child->size;
    number = 1;
    for (const XmlElement* earlier = at + 1; earlier < child; earlier += earlier->size) {
      // Two earlier siblings of the same name make the number 3.
      number += !std::strcmp(TextAt(earlier->name), TextAt(child->name));
    }
    at = child;
  }
  return place;
}
