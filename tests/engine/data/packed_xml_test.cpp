/*
 * Checks the packed binary form of XML and the zlib layer beneath it. PackXml turns XML into
 * compressed tables and records, and XmlDocument accepts that form as well as plain XML. The
 * helpers flatten a document, or the cause of its failure, into one string, so that both forms and
 * the errors can be compared directly. The last tests cover the size limits and the checksum of
 * the compression alone.
 */
#include <gmock/gmock.h>

#include "engine/data/Digest.h"
#include "engine/data/PackedXml.h"
#include "engine/data/Zlib.h"

using testing::HasSubstr;

namespace {
// Elements lie in one array, parents before their children, and size counts an element together
// with its descendants. In <a><b/><c/></a> the sizes are 3, 1 and 1.
std::string Text(const XmlDocument& document, const XmlElement& element) {
  std::string text = std::string("<") + document.TextAt(element.name);
  for (const auto& [name, value] : document.AttributesOf(element)) {
    text.append(" ").append(document.TextAt(name)).append("=").append(document.TextAt(value));
  }
  text.append(">").append(document.TextAt(element.text));
  const XmlElement* const end = &element + element.size;
  // Adding the child's size skips its whole subtree and lands on the next sibling, or on end after
  // the last one.
  for (const XmlElement* child = &element + 1; child != end; child += child->size) text += Text(document, *child);
  return text + "</>";
}
std::string Read(const std::string& data) {
  try {
    const XmlDocument document(data);
    return Text(document, document.Root());
  } catch (const XmlParseException& error) {
    return error.cause;
  }
}
// Takes the uncompressed bytes as hex, so a test can build damaged tables inside a valid zlib
// stream.
std::string ReadHex(const std::string& hex) { return Read(Deflate(HexToBytes(hex))); }
}  // namespace

TEST(PackedXml, HasTheKnownBytes) {
  const std::string known =
      "0001000000010000000300000001610001780001"  // the number 1; the texts "", a, x; one record
      "00020001000001"
      "00030000";
  EXPECT_EQ(ReadHex(known), "<a x=1></>");
  // The packer stores the number as a text, because that is shorter.
  EXPECT_EQ(ToHex(Inflate(PackXml("<a x=\"1\"/>"), 1000)),
            "0000000000040000000131000161000178"
            "0001"
            "00020000000001"
            "00030001");
}

TEST(PackedXml, ReadsTheSameAsPlainXml) {
  // Spellings such as 1.50, 1E+10 and 00012 would change on a trip through a number, so they must
  // come back character for character.
  for (const std::string xml : {
           "<a/>",
           "<a>text</a>",
           "<a b='-12345' c='0.0625' d='1.50' e='1E+10' f='00012'>12345<b><c x='é'/>c</b><b/></a>",
           "<r xmlns:i='instance'><v i:nil='true'/></r>",
       }) {
    EXPECT_EQ(Read(PackXml(xml)), Read(xml));
  }
}

TEST(PackedXml, RefusesDamage) {
  const std::string packed = PackXml("<a b='12345'><c>0.0625</c><c>text</c></a>"), bytes = Inflate(packed, 1000);
  // The shortened bytes are compressed anew, so zlib finds nothing wrong and the reader of the
  // tables has to notice. The second loop cuts the compressed stream itself.
  for (std::size_t size = 0; size < bytes.size(); ++size) {
    EXPECT_THROW(XmlDocument(Deflate(bytes.substr(0, size))), XmlParseException) << size;
  }
  for (std::size_t size = 1; size < packed.size(); ++size) {
    EXPECT_THROW(XmlDocument(packed.substr(0, size)), XmlParseException) << size;
  }
  std::string damaged = packed;
  // The last byte belongs to the checksum, so the content is intact and only the check can fail.
  damaged.back() ^= 1;
  EXPECT_THAT(Read(damaged), HasSubstr("damaged"));
  EXPECT_THAT(ReadHex("000000000001"
                      "000161"
                      "0001"
                      "00000005000000"),
              HasSubstr("not in the tables"));
  EXPECT_THAT(ReadHex("000000000001"
                      "000161"
                      "0002"
                      "00000000000000"
                      "00000000000000"),
              HasSubstr("second root"));
  EXPECT_THAT(ReadHex("000000000001"
                      "000161"
                      "0001"
                      "0000ffff"),
              HasSubstr("wrong end"));
  EXPECT_THAT(ReadHex("000000000001"
                      "000100"
                      "0000"),
              HasSubstr("zero byte"));
  EXPECT_THAT(ReadHex("0000000000000000"), HasSubstr("missing"));
}

TEST(Zlib, RejectsOutputAboveTheLimit) {
  const std::string bytes(100'000, 'a'), data = Deflate(bytes);
  // The limit is inclusive: 100,000 bytes fit, and a limit of 99,999 throws.
  EXPECT_EQ(Inflate(data, bytes.size()), bytes);
  EXPECT_THROW(Inflate(data, bytes.size() - 1), InflateException);
  EXPECT_EQ(Inflate(Deflate(""), 0), "");
}

TEST(Zlib, PartialInflateChecksTheWholeStream) {
  std::string bytes(100'000, 'a');
  // Varied letters make a wrong offset visible, which a run of equal ones would hide.
  for (std::size_t i = 0; i < bytes.size(); ++i) bytes[i] = char('a' + i * i % 23);
  const std::string data = Deflate(bytes);
  EXPECT_EQ(InflateUpTo(data, 60'000), bytes.substr(0, 60'000));
  EXPECT_EQ(InflateUpTo(data, 200'000), bytes);
  std::string damaged = data;
  damaged.back() = char(damaged.back() ^ 1);  // part of the checksum
  // Damage behind the first 60,000 bytes still throws. So does an intact stream of 50,000,000
  // bytes, although 100,000 pass under the same limit.
  for (const std::string& bad : {damaged, data.substr(0, data.size() - 3), Deflate(std::string(50'000'000, 'a'))}) {
    EXPECT_THROW(InflateUpTo(bad, 60'000), InflateException);
  }
}
