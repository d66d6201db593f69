/*
 * Compares MD5 and HMAC-MD5 with known digests, and takes hex and Base64 there and back, including
 * bytes that are zero or not ASCII.
 */
#include "engine/data/Digest.h"

#include <gtest/gtest.h>

TEST(Digest, GivesTheKnownValues) {
  EXPECT_EQ(ToHex(Md5("")), "d41d8cd98f00b204e9800998ecf8427e");
  EXPECT_EQ(ToHex(Md5("message digest")), "f96b697d7cb7938d525a2f31aaf161d0");
  EXPECT_EQ(ToHex(HmacMd5("Jefe", "what do ya want for nothing?")), "750c783e6ab0b503eaa86e310a5db738");
}

TEST(Digest, HexGoesBothWays) {
  // The length is given because the literal would otherwise end at its zero byte.
  const std::string bytes("\0\xab", 2);
  EXPECT_EQ(ToHex(bytes), "00ab");
  EXPECT_EQ(HexToBytes("00AB"), bytes);
  EXPECT_EQ(HexToBytes("00ab"), bytes);
  // Malformed hex gives the same empty string as empty text, whereas Base64Decode reports nullopt.
  for (const char* text : {"", "abc", "zz"}) EXPECT_EQ(HexToBytes(text), "") << text;
}

TEST(Digest, Base64GoesBothWays) {
  for (const auto& [bytes, text] : std::map<std::string, std::string>{
           {"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {std::string("\0\xff", 2), "AP8="}}) {
    EXPECT_EQ(Base64Encode(bytes), text);
    EXPECT_EQ(Base64Decode(text), bytes);
  }
  for (const char* text : {"Zg=", "Zg", "Z*==", "Zm8\n", "Z=g=", "===="})
    EXPECT_EQ(Base64Decode(text), std::nullopt) << text;
}
