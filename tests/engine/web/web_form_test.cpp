/*
 * Checks the two encodings of a form and the helpers that escape and unescape text for addresses.
 * A form with plain fields is sent URL-encoded; adding a file turns it into multipart, with a
 * boundary that the content type names.
 */
#include <gmock/gmock.h>

#include "engine/web/WebForm.h"

TEST(WebForm, EscapesAndUnescapes) {
  // A space becomes %20 here, whereas a form body writes it as a plus sign.
  EXPECT_EQ(EscapeUrl("a-b_c.d~e f+g/\xC3\xA9"), "a-b_c.d~e%20f%2Bg%2F%C3%A9");
  const struct {
    // A percent sign without two hex digits after it stays as it is, and decoding goes on behind
    // it.
    const char *escaped, *plain;
  } cases[] = {{"a%20b+c", "a b c"}, {"%C3%a9", "\xC3\xA9"}, {"100%", "100%"}, {"%4", "%4"}, {"%zz%41", "%zzA"}};
  for (const auto& one : cases) EXPECT_EQ(UnescapeUrl(one.escaped), one.plain);
}

TEST(WebForm, KeepsItsFieldsInOrder) {
  WebForm form;
  form.Add("name", "Anna B & Co");
  form.Add("empty", "");
  form.Add("a=b", "1+1");
  EXPECT_EQ(form.Body(), "name=Anna+B+%26+Co&empty=&a%3Db=1%2B1");
  EXPECT_EQ(form.ContentType(), "application/x-www-form-urlencoded");
}

TEST(WebForm, EncodesFilesAsMultipart) {
  WebForm form;
  form.Add("id", "7");
  // The length is given because the data contains a zero byte, at which a plain C string would
  // end.
  form.AddFile("picture", std::string("\x89PNG\r\n\0", 7), "a\"b.png", "image/png");
  const std::string start = "multipart/form-data; boundary=";
  ASSERT_THAT(form.ContentType(), testing::StartsWith(start));
  // The boundary is read from the content type, so the test doesn't depend on its value.
  const std::string mark = "--" + form.ContentType().substr(start.size());
  EXPECT_EQ(form.Body(), mark + "\r\nContent-Disposition: form-data; name=\"id\"\r\n\r\n7\r\n" + mark +
                             "\r\nContent-Disposition: form-data; name=\"picture\"; filename=\"a%22b.png\"\r\n"
                             "Content-Type: image/png\r\n\r\n" +
                             std::string("\x89PNG\r\n\0", 7) + "\r\n" + mark + "--\r\n");
}
