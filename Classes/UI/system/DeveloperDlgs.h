#pragma once

class Node;

// For those who work on the client; no player gets here.
Node* createSampleDlg(Node* parent);
Node* createTestDlg(Node* parent);
Node* createSortListDlg(Node* parent);
