#pragma once
#include <memory>
#include <openssl/evp.h>
#include <openssl/x509.h>
#include <string>

// A certificate authority that lives as long as the program, and the one certificate it signs, for the loopback. The
// keys never leave the memory; whoever trusts the authority's certificate can check the connection as any other.
struct Certificates {
  std::shared_ptr<EVP_PKEY> serverKey;
  std::shared_ptr<X509> server;
  std::string authority;  // PEM
};

Certificates MakeCertificates(int beginsInDays);
